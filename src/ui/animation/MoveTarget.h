#pragma once
// Drag and drop for games. A game has one MoveTargetTouch, which handles the dragging. Each place where an
// object can be dropped has a MoveTargetObject, which reports on the message bus which objects touch it. When
// the child lifts the finger, the object glides to the target if it fits, otherwise back to its start. A
// level script usually sets the functions that decide what can be dragged and what fits.
#include <functional>
#include <string>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

class MoveTargetObject : public Component, public ContactTarget {
 public:
  std::string messengerName;  // the name of the message that reports a contact; if empty, "CollisionTarget"
  std::string triggerName;    // only objects whose names begin with this text are reported

  void Start() override;
  void OnContact(const Contact& contact) override;
};

class MoveTargetTouch : public Component {
 public:
  // If true, the child drags a copy of the object, which is destroyed when it has returned to its start.
  bool IsCopy = false;
  // If true, a dragged object glides to a target as soon as it touches one. If the finger is lifted before
  // that, the object returns to its start.
  bool AutoMoveToTarget = false;
  bool IsMoveToTouchPosition = false;  // if true, an object that fits stays where the child has dropped it
  std::string MessengerName;  // the name of the message that the targets send; if empty, "CollisionTarget"
  float MoveObjectZ = 0;      // the z coordinate of an object while it is dragged
  // The durations in seconds of the movements after an object was dropped. 0 stands for half a second.
  float MoveSpeed = 0, MoveOriginSpeed = 0, RotateSpeed = 0, ScaleSpeed = 0;

  std::function<bool(Object*)> Condition;  // returns whether the child can drag this object
  // Returns whether the first object fits into the second one, the target.
  std::function<bool(Object*, Object*)> CheckCorrect;
  std::function<void(Object*)> MouseDownCallback, MouseUpCallback, MoveOriginCompleteCallback;
  // Called when a dropped object begins to move to its target, and when it has arrived there.
  std::function<void(Object*, Object*)> MoveTargetCallback, MoveTargetCompleteCallback;
  std::function<void(Object*, Vec3)> MoveObjectInject;
  // Returns the position to which an object moves if it doesn't fit. By default, this is the object's start.
  std::function<Vec3(Object*, Vec3)> MoveOriginInject;
  std::function<Vec3(Object*, Object*)> MoveTargetPosition, RotationTargetVector, ScaleTargetVector;
  std::function<Object*(Object*, Object*)> RotationTargetObject, ScaleTargetObject;

  void ModifyMessengerName(std::string name);
  void CollisionTarget(bool leave, Object* touch, Object* target);
  void CheckInTarget();
  void MoveOrigin();
  void MoveToTarget();
  void TweenOncomplete(const std::string& parame);

  Object* DraggedObject() const { return touchObject; }
  void Start() override;
  void Update() override;
  void OnDestroy() override { reports.Cancel(); }

 private:
  void Listen();
  bool Pick();
  bool isTouched = false, isInTarget = false, isMoveing = false;
  Ref<Object> touchObject, targetObject;
  // `originPosition` is the start of the dragged object; (0, 0, 0) means that it isn't set.
  Vec3 originPosition, offset;
  Subscription reports;
};

}  // namespace sprout
