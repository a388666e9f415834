/*
 * Lets the player drag objects onto targets. MoveTargetTouch picks an object, moves it with the
 * finger, and then sends it to the target or back to its start. MoveTargetObject reports contacts
 * over the Bus, so both need the same message name. While isMoveing is set, a tween controls the
 * object and input is ignored, until TweenOncomplete clears the state for the next drag.
 */
#include "ui/animation/MoveTarget.h"

#include "engine/ui/Pointer.h"
#include "ui/animation/TweenUtil.h"

namespace sprout {
namespace {

constexpr const char* Reports = "CollisionTarget";

template <class... A>
void CallIfSet(const std::function<void(A...)>& function, A... a) {
  if (function) function(a...);
}

}  // namespace

void MoveTargetObject::Start() {
  if (messengerName.empty()) messengerName = Reports;
}
// The object with this component is the target, and the other one is the dragged object. The first
// value sent is true when the contact ends. An empty triggerName accepts every object, because
// each name starts with it.
void MoveTargetObject::OnContact(const Contact& contact) {
  Object* other = contact.other.object;
  if (!contact.passes || contact.when == Contact::When::Stay || !dynamic_cast<FlatShape*>(&contact.own) ||
      !other->Name().starts_with(triggerName))
    return;
  Bus::Send(messengerName, contact.when == Contact::When::End, other, object);
}

void MoveTargetTouch::Start() {
  // Despite their names, these fields hold durations in seconds, so a larger value means a slower
  // movement.
  for (float* seconds : {&MoveSpeed, &MoveOriginSpeed, &RotateSpeed, &ScaleSpeed})
    if (*seconds == 0) *seconds = 0.5f;
  if (MessengerName.empty()) MessengerName = Reports;
  Listen();
}
void MoveTargetTouch::Listen() {
  reports = Bus::Listen(MessengerName, [this](bool leave, Object* touch, Object* target) {
    CollisionTarget(leave, touch, target);
  });
}
// The listener is tied to the name it was created with, so a new name needs a new call of Listen.
void MoveTargetTouch::ModifyMessengerName(std::string name) {
  MessengerName = std::move(name);
  Listen();
}

bool MoveTargetTouch::Pick() {
  if (!Pointer::WentDownOnWorld()) return false;
  Vec3 finger = Pointer::World();
  FlatShape* shape = Shapes::At(finger);
  // Without a Condition, nothing can be picked.
  if (!shape || !Condition || !Condition(shape->object)) return false;
  isTouched = true;
  originPosition = shape->object->Position();
  // Keeps the point where the finger holds the object: with the object at x = 5 and the finger at
  // 4, the offset is 1, and a finger at 6 puts the object at 7.
  offset = originPosition - finger;
  offset.z = 0;
  touchObject = shape->object;
  // The original stays in its place and the copy is dragged. The copy starts from the original's
  // position and also returns there.
  if (IsCopy) {
    touchObject = Clone(shape->object, shape->object->Parent());
    touchObject->SetPosition(originPosition);
    touchObject->SetRotation(0);
  }
  CallIfSet(MouseDownCallback, touchObject.get());
  return true;
}

void MoveTargetTouch::Update() {
  // If the moving object was destroyed, its movement counts as finished.
  if (isMoveing && !touchObject) TweenOncomplete("MoveTarget");
  if (isMoveing) return;
  // With AutoMoveToTarget, targets are checked at the moment of contact, so letting go can only
  // mean the way back.
  if (!Pick() && Pointer::WentUp()) {
    if (AutoMoveToTarget) MoveOrigin();
    else CheckInTarget();
    if (touchObject) CallIfSet(MouseUpCallback, touchObject.get());
  }
  if (!isTouched || !touchObject) return;
  Vec3 position = Vec3(Pointer::World()) + offset;
  position.z = MoveObjectZ;
  touchObject->SetPosition(position);
  CallIfSet(MoveObjectInject, touchObject.get(), position);
}

void MoveTargetTouch::CollisionTarget(bool leave, Object* touch, Object* target) {
  // Only contacts of the object being dragged count, and none during a tween.
  if (isMoveing || !touch || touchObject.get() != touch) return;
  targetObject = target;
  isInTarget = !leave;
  if (AutoMoveToTarget) CheckInTarget();
}

void MoveTargetTouch::CheckInTarget() {
  if (!touchObject) {
    isTouched = false;
  } else if (!isMoveing) {
    // If CheckCorrect isn't set, no target is accepted and the object goes back.
    if (isInTarget && CheckCorrect && CheckCorrect(touchObject, targetObject)) MoveToTarget();
    else MoveOrigin();
  }
}

void MoveTargetTouch::MoveOrigin() {
  // TweenOncomplete sets originPosition to zero after a return, and zero counts as no start
  // position here.
  if (isMoveing || originPosition == Vec3{} || !touchObject) return;
  Vec3 to{originPosition.x, originPosition.y, touchObject->Position().z};
  // Set before the hook and the tween, so that a hook that calls MoveOrigin or MoveToTarget can't
  // start a second movement.
  isMoveing = true;
  if (MoveOriginInject) to = MoveOriginInject(touchObject, to);
  TweenUtil::MoveTo(touchObject, object, to, MoveOriginSpeed, 0, "MoveOrigin");
}

void MoveTargetTouch::MoveToTarget() {
  if (isMoveing || !touchObject) return;
  Object *dragged = touchObject, *target = targetObject;
  Vec3 to;
  // The finger's position comes first, then the MoveTargetPosition hook, then the target's own
  // position.
  if (IsMoveToTouchPosition) to = Vec3(Pointer::World(), dragged->Position().z);
  else if (MoveTargetPosition) to = MoveTargetPosition(dragged, target);
  else if (target) to = target->Position();
  isMoveing = true;
  // Only this tween is given the name "MoveTarget". The drag therefore ends after MoveSpeed
  // seconds, even if turning or scaling takes longer.
  TweenUtil::MoveTo(dragged, object, to, MoveSpeed, 0, "MoveTarget");
  if (RotationTargetVector)
    TweenUtil::RotateTo(RotationTargetObject ? RotationTargetObject(dragged, target) : dragged, object,
                        RotationTargetVector(dragged, target), RotateSpeed);
  if (ScaleTargetVector)
    TweenUtil::ScaleTo(ScaleTargetObject ? ScaleTargetObject(dragged, target) : dragged, object,
                       ScaleTargetVector(dragged, target), ScaleSpeed);
  // Called when the movement starts; MoveTargetCompleteCallback follows at its end.
  CallIfSet(MoveTargetCallback, dragged, target);
}

void MoveTargetTouch::TweenOncomplete(const std::string& parame) {
  if (parame == "MoveOrigin") {
    // The callback runs before the fields are cleared and before a copy is destroyed, so it still
    // gets a valid object. A copy that reached its target isn't destroyed.
    if (touchObject) CallIfSet(MoveOriginCompleteCallback, touchObject.get());
    if (IsCopy && touchObject) Destroy(touchObject);
    originPosition = {};
    touchObject = nullptr;
    isTouched = false;
  } else if (parame == "MoveTarget") {
    if (touchObject) CallIfSet(MoveTargetCompleteCallback, touchObject.get(), targetObject.get());
    touchObject = nullptr;
    isTouched = isInTarget = false;
  }
  isMoveing = false;
}

DESCRIBE(MoveTargetObject, Field(messengerName), Field(triggerName));
DESCRIBE(MoveTargetTouch, Field(IsCopy), Field(AutoMoveToTarget), Field(IsMoveToTouchPosition),
         Field(MessengerName), Field(MoveObjectZ), Field(MoveSpeed), Field(MoveOriginSpeed),
         Field(RotateSpeed), Field(ScaleSpeed), Field(Condition), Field(MouseDownCallback),
         Field(MouseUpCallback), Field(CheckCorrect), Field(MoveObjectInject), Field(MoveTargetPosition),
         Field(RotationTargetVector), Field(RotationTargetObject), Field(ScaleTargetVector),
         Field(ScaleTargetObject), Field(MoveTargetCallback), Field(MoveTargetCompleteCallback),
         Field(MoveOriginCompleteCallback), Field(MoveOriginInject), Method(ModifyMessengerName),
         Method(CheckInTarget), Method(MoveOrigin), Method(MoveToTarget), Method(CollisionTarget),
         Method(TweenOncomplete));

}  // namespace sprout
