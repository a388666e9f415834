/*
 * Moves objects a little in each frame. SetPointAndStart stores two points and sets the stage, and
 * Update then carries out the current stage until that stage hands over to the next one. The stage
 * is changed before a point's callback runs, so a callback can start a new flight without having
 * it overwritten. The shooting star and ObjectHelper work independently of this.
 */
#include "ui/animation/PhysicsMove.h"

#include "engine/core/Clock.h"
#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "engine/draw/Camera.h"

namespace sprout {
namespace {

// The angle in degrees between `direction` and the way from one point to another. It is negative if the
// second point is further left.
float Slant(Vec2 direction, Vec2 from, Vec2 to) {
  Vec2 way = to - from;
  // Only the size of the angle comes from atan2; the sign comes from the x coordinates. For the
  // direction (-1, 0) and a way of (-3, 3) the size is 45, and because the way leads left, the
  // result is -45.
  float angle =
      std::abs(std::atan2(Cross(direction, way), Dot(direction, way))) * 180 / std::numbers::pi_v<float>;
  return to.x < from.x ? -angle : angle;
}

}  // namespace

void PhysicsMove::SetPointAndStart(PointArgs args1, PointArgs args2) {
  first = std::move(args1);
  second = std::move(args2);
  stage = Stage::First;
}

bool PhysicsMove::GoTo(Vec3 point, float speed) {
  Vec3 at = object->Position(), way = point - at;
  // An exact comparison is enough, because the last step below sets the point itself. It also
  // keeps `length` from being 0 in the division. Arrival is thus reported one frame after the
  // object has landed.
  if (at == point) return true;
  float length = std::hypot(way.x, way.y, way.z), step = Time::Delta() * speed;
  object->SetPosition(length <= step ? point : at + way * (step / length));
  return false;
}

void PhysicsMove::Update() {
  float seconds = Time::Delta();
  switch (stage) {
    case Stage::Rest:
      break;
    case Stage::First:
      if (!GoTo(first.position, _1acceleration * 2)) break;
      stage = Stage::Climb;
      // Copied for the same reason as in FlyBack: the callback may replace `first`.
      if (Action callback = first.callback) callback();
      break;
    case Stage::Climb:
      Climb(seconds);
      break;
    case Stage::Second:
      FlyBack(seconds);
      break;
  }
}

void PhysicsMove::Climb(float seconds) {
  Vec3 at = object->Position();
  if (at.y < MaxHeight) {
    // The sideways speed falls by 1 per second, which bends the path. From 2, it would reach 0
    // after two seconds and -1 after three.
    if (acceleration > -1) acceleration -= seconds;
    object->SetLocalRotation(object->LocalRotation() + 90 * seconds);
    object->SetPosition(at + Vec3{acceleration * seconds, 4 * seconds});
    return;
  }
  Vec3 scale = object->LocalScale();
  object->SetLocalScale({-scale.x, scale.y, scale.z});
  // Turns the object towards a spot half a unit above MaxHeight, straight over or under the second
  // point.
  object->SetLocalRotation(Slant({-1, 0}, at, {second.position.x, MaxHeight + 0.5f}));
  stage = Stage::Second;
}

void PhysicsMove::FlyBack(float seconds) {
  Vec3 at = object->Position();
  // Before the turn, the object drifts left and up until it is half a unit above MaxHeight, about
  // a quarter of a second at 2 units per second.
  if (!flip && at.y < MaxHeight + 0.5f) return object->SetPosition(at + Vec3{-4 * seconds, 2 * seconds});
  // `flip` lets the turn happen once per flight. Mirroring x again undoes the mirroring from
  // Climb, so only y stays mirrored.
  if (!flip) {
    LogInfo("Step3");
    Vec3 scale = object->LocalScale();
    object->SetLocalScale({-scale.x, -scale.y, scale.z});
    object->SetLocalRotation(Slant({1, 0}, at, second.position));
    flip = true;
  }
  if (!GoTo(second.position, _3acceleration)) return;
  flip = false;
  stage = Stage::Rest;
  // The callback is copied before it is called, because it may start another flight and thereby replace
  // `second`.
  if (Action callback = second.callback) callback();
}

void MeteorPhysicMove::Start() {
  Camera* camera = Camera::Main();
  float reach = 360 * (camera ? camera->Aspect() : DesignWidth / DesignHeight);
  // With an aspect of 16:9, `reach` is 640 and x lies between -320 and 640. The range leans to the
  // right because the star drifts left.
  object->SetLocalPosition({Chance::Float(-0.5f * reach, reach), Chance::Float(180, 360), 0});
}
void MeteorPhysicMove::Update() {
  object->SetPosition(object->Position() + Vec3{-0.034641016f, -0.02f});
  curientTime += Time::Delta();
  if (curientTime > 10) Destroy(object);
}

void ObjectHelper::DesotryObject(Entity* obj) {
  // The object may be destroyed before the main thread gets to this, so the reference is tested
  // there.
  RunOnMain([obj = Ref(obj)] {
    if (obj) Destroy(obj);
  });
}

DESCRIBE(PhysicsMove::PointArgs, Field(callback), Field(position));
DESCRIBE(PhysicsMove, Method(SetPointAndStart), Field(_1acceleration), Field(_3acceleration),
         Field(acceleration), Field(MaxHeight));
DESCRIBE(MeteorPhysicMove);

}  // namespace sprout
