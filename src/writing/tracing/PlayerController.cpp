/*
 * Moves the animal that the child drags along a stroke. Show places it above the start and
 * PlayerInto lets it drop; after that a press on it calls Grab, and Follow takes it along with the
 * finger, offering its box to the pickups at each step. When the finger is lifted, stopTouch
 * either leaves it in place, if the game is over, or sends it back through PlayerMoveBack. The
 * boolean members hold the current phase, so a method that starts one phase also has to end the
 * others.
 */
#include "writing/tracing/PlayerController.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/ui/Pointer.h"
#include "writing/tracing/DrawPath.h"
#include "writing/tracing/GameController.h"
#include "writing/tracing/Pickups.h"
#include "writing/tracing/WriteControlBehaviour.h"
#include "writing/tracing/WriteGame.h"

namespace sprout {

// The order within a frame: first the animal that the child drags moves, then the traced line follows it.
// Later, PlayerController and then GameController handle a lifted finger; by then it is known whether the
// stroke is complete.
DESCRIBE(PlayerController, Alias(WriteGame.PlayerController), Order(-2), Field(m_IsDirection),
         Field(m_UpAnimationName), Field(m_DownAnimationName), Field(m_LeftAnimationName),
         Field(m_RightAnimationName), Field(m_NormalAnimationName), Field(m_IsNewVersion),
         Field(m_DestionBoxSize), Field(origin_scale), Field(offest), Method(Show), Method(Hide),
         Method(WriteAgain), Method(DoWhenDrawOver), Method(IsReady));

namespace {
constexpr float DropHeight = 3, DropSpeed = 7;
}

// Picks the axis with the larger movement: (0.3, 0.1) is Right and (0.2, -0.5) is Down. Near a
// diagonal, as with (0.1, 0.105), or without movement it returns nothing, so that the animation
// doesn't flip back and forth.
std::optional<Direction> DirectionOf(Vec2 move) {
  float flatter = std::abs(move.x) - std::abs(move.y);
  if (flatter > 0.01f) return move.x > 0 ? Direction::Right : Direction::Left;
  if (flatter < -0.01f) return move.y > 0 ? Direction::Up : Direction::Down;
  return std::nullopt;
}

// Keeps the scale and the box size from the scene, because Hide and Grab overwrite them later.
void PlayerController::Awake() {
  m_LocalScale = object->LocalScale();
  m_DBAnimation = object->Get<Armature>();
  m_BoxCollider = object->Get<DeepBox>();
  m_PlayerBoxSize = m_BoxCollider->size;
}

void PlayerController::Start() {
  if (TracingProfile::Present().markerHasCamera)
    object->SetPosition(object->Position() - Vec3{0, DropHeight});
  const std::string& first = m_IsDirection ? m_DownAnimationName : m_NormalAnimationName;
  if (first.empty()) return LogWarning("Animation Name is Null");
  m_DBAnimation->Play(first, 0);
  writeControlBehaviour = FindFirst<WriteControlBehaviour>();
}

// A marker with its own camera takes precedence over the kind of scene.
Vec3 PlayerController::ShownScale() const {
  auto& profile = TracingProfile::Present();
  if (profile.markerHasCamera) return origin_scale;
  if (m_IsNewVersion) return m_LocalScale;
  return profile.IsNewWriteVersion() ? NewWriteVersionScale : FullScale;
}

void PlayerController::ShowCamera(bool shown) {
  if (!TracingProfile::Present().markerHasCamera || !object->Parent()) return;
  if (Object* camera = object->Parent()->Child("Camera")) camera->SetActive(shown);
}

void PlayerController::Show(Vec3 startPos) {
  ShowCamera(true);
  m_StartPos = startPos;
  // Starts 3 units above the stroke's start, so at speed 7 the drop takes about 0.43 seconds.
  object->SetPosition({startPos.x, startPos.y + DropHeight});
  object->SetLocalScale(ShownScale());
  m_IsShowPlayer = true;
  // Stops the dragged animal if it is still running back to the start of the previous stroke.
  m_IsStartAction = false;
  // stopTouch switches the box off until the animal is back. As that run was just cancelled,
  // PlayerMoveBack won't switch it on again.
  m_BoxCollider->SetEnabled(true);
  m_DBAnimation->Play(m_DownAnimationName, 0);
}

void PlayerController::Hide() {
  ShowCamera(false);
  // With its own camera, the animal disappears because the camera is switched off, so its scale
  // can stay.
  object->SetLocalScale(TracingProfile::Present().markerHasCamera ? origin_scale : Vec3{});
  m_IsStartGame = m_IsChangeDirection = false;
}

void PlayerController::WriteAgain() {
  m_IsStartAction = false;
  m_IsStartGame = true;
}

void PlayerController::DoWhenDrawOver() {
  // Clearing m_IsTouchUpEnabled matters while the finger is still down: lifting it later then no
  // longer calls stopTouch, which could start a run back.
  m_IsTouchUpEnabled = m_IsChangeDirection = m_IsStartAction = m_IsStartGame = m_IsShowPlayer = false;
  m_DBAnimation->Play(m_DownAnimationName, 0);
}

void PlayerController::Update() {
  if (m_IsShowPlayer) PlayerInto();
  if (m_IsStartAction) PlayerMoveBack();
  if (IsReady()) PlayerDirection();
}

void PlayerController::LateUpdate() {
  // Grab sets m_IsTouchUpEnabled, so lifting a finger that never held the animal has no effect.
  if (Pointer::WentUp() && m_IsTouchUpEnabled) stopTouch();
}

void PlayerController::PlayerInto() {
  Vec2 place = Vec2(object->Position()) - Vec2{0, DropSpeed * Time::Delta()};
  // The test on y catches a long frame: 0.1 seconds move the animal by 0.7, which can jump over
  // the range of 0.05 around the target.
  if (Distance(place, Target()) >= 0.05f && place.y > Target().y) return object->SetPosition(place);
  object->SetPosition(Target());
  m_IsStartGame = true;
  m_IsShowPlayer = false;
  TracingProfile::Present().landing.Play();
  if (WriteGame::Guide::ProxyFace) WriteGame::Guide::ProxyFace->ShowFinger();
}

void PlayerController::PlayerMoveBack() {
  // Measured from where the finger was lifted, so the speed stays the same during the whole run:
  // from 1.5 away it is 2 per second, from 4 away it is 5.
  float way = Distance(Target(), m_GoPos);
  Vec2 step = m_BackDirection * ((way > 0.2f && way < 2 ? 2.f : 5.f) * Time::Delta());
  Vec2 place = object->Position();
  // Once the rest is no longer than a step, the animal is set exactly on the target and can't
  // overshoot. A zero direction, from a release at the target itself, ends here at once.
  if (m_BackDirection != Vec2{} && (Target() - place).SquaredLength() > step.SquaredLength())
    return object->SetPosition(place + step);
  object->SetPosition(Target());
  m_BoxCollider->SetEnabled(true);
  m_IsStartAction = false;
  Loop(m_DownAnimationName);
}

void PlayerController::PlayerDirection() {
  // Only the press has to hit the animal; while it is dragged, the finger may run ahead of it.
  if (Pointer::WentDownOnWorld() && Shapes::DeepAt(PressPoint(), {.tag = "Player"})) Grab();
  if (m_IsChangeDirection) Follow(Pointer::World());
}

void PlayerController::Grab() {
  GameController::_instance->IsTouchEnabled = true;
  m_IsChangeDirection = m_IsTouchUpEnabled = true;
  m_IsShowPlayer = false;
  if (auto* animations = object->Get<WriteGame::AnimationManager>()) animations->PlayMove(0);
  if (WriteGame::Guide::ProxyFace) WriteGame::Guide::ProxyFace->Dispose();
  // A size of zero means that the box keeps its size while dragging. stopTouch restores the stored
  // size in either case.
  if (m_DestionBoxSize != Vec3{}) m_BoxCollider->size = m_DestionBoxSize;
}

// Moves the dragged animal to the finger in small steps, so that a quick finger misses no pickup.
void PlayerController::Follow(Vec2 finger) {
  if (m_IsDirection) {
    for (auto* name : {&m_UpAnimationName, &m_DownAnimationName, &m_LeftAnimationName, &m_RightAnimationName})
      if (name->empty()) return LogWarning("Animation Name is null");
    // Must run before m_FirstPos is updated below, because the direction is taken from the last
    // accepted finger position to the new one.
    SetDirection(finger);
  }
  // For a rejected finger position the animal stays where it is, and m_FirstPos keeps its old
  // value.
  if (writeControlBehaviour && !writeControlBehaviour->CheckPlayerTouch(finger)) return;
  PickupThingsController* pickups = GameController::_instance->m_PickupThingsController;
  for (Vec2 step : FingerSteps(object->Position(), finger)) {
    object->SetPosition(step);
    if (pickups) pickups->Meet(*m_BoxCollider);
  }
  m_FirstPos = finger;
}

void PlayerController::stopTouch() {
  GameController& game = *GameController::_instance;
  m_IsChangeDirection = m_IsTouchUpEnabled = false;
  game.IsTouchEnabled = false;
  m_BoxCollider->size = m_PlayerBoxSize;
  m_IsStartAction = !game.IsGameOver();
  if (game.IsGameOver()) {
    if (auto* animations = object->Get<WriteGame::AnimationManager>()) animations->PlayIdle(0);
    return;
  }
  // The box stays off during the run back and is switched on again by PlayerMoveBack or Show.
  m_BoxCollider->SetEnabled(false);
  m_GoPos = object->Position();
  float way = Distance(Target(), m_GoPos);
  // The direction has length 1: from (3, 4) to (0, 0) it is (-0.6, -0.8). The test avoids a
  // division by zero.
  m_BackDirection = way > 1e-5f ? (Target() - m_GoPos) / way : Vec2{};
  if (way > 0.2f) SetDirection(Target());
}

void PlayerController::SetDirection(Vec3 touchPos) {
  auto direction = DirectionOf(touchPos - m_FirstPos);
  if (!direction) return;
  m_Direction = *direction;
  // The names must stay in the order of the values of Direction, which serve as the index below.
  const std::string* names[] = {&m_UpAnimationName, &m_DownAnimationName, &m_LeftAnimationName,
                                &m_RightAnimationName};
  Loop(*names[int(m_Direction)]);
}

void PlayerController::Loop(const std::string& animation) {
  // Follow gets here in each frame with a clear movement, so an animation that was already the
  // last one played isn't started anew.
  if (!animation.empty() && m_DBAnimation->LastAnimation() != animation) m_DBAnimation->Play(animation, 0);
}

}  // namespace sprout
