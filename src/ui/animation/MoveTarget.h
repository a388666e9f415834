#pragma once
// Drag and drop for games. A game has one MoveTargetTouch, which handles the dragging, and a MoveTargetObject
// on each target, which reports touching objects over the message bus. When the finger is lifted, the object
// glides to the target that accepts it, or back. The owner, usually a level script, sets functions that
// decide what can be dragged and what fits.
#include <functional>
#include <string>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

class MoveTargetObject : public Component, public ContactTarget {
 public:
  std::string messengerName;  // the message to send; empty: "CollisionTarget"
  std::string triggerName;    // reacts only to objects whose names begin with this text

  void Start() override;
  void OnContact(const Contact& contact) override;
};

class MoveTargetTouch : public Component {
 public:
  bool IsCopy = false;  // drags a copy, which is destroyed after it has returned
  // Accepts an object as soon as it touches a target; lifting the finger always returns it.
  bool AutoMoveToTarget = false;
  bool IsMoveToTouchPosition = false;  // accepted objects stay where the finger has left them
  std::string MessengerName;           // the message to listen for; empty: "CollisionTarget"
  float MoveObjectZ = 0;               // the z coordinate during the drag
  // Durations in seconds; 0 means 0.5.
  float MoveSpeed = 0, MoveOriginSpeed = 0, RotateSpeed = 0, ScaleSpeed = 0;

  std::function<bool(Object*)> Condition;              // returns whether an object can be dragged
  std::function<bool(Object*, Object*)> CheckCorrect;  // returns whether an object fits into a target
  std::function<void(Object*)> MouseDownCallback, MouseUpCallback, MoveOriginCompleteCallback;
  // Called when the movement to the target begins and when it ends.
  std::function<void(Object*, Object*)> MoveTargetCallback, MoveTargetCompleteCallback;
  std::function<void(Object*, Vec3)> MoveObjectInject;
  // Returns the position to which a refused object moves; by default its origin.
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
  Vec3 originPosition, offset;  // an origin of (0, 0, 0) counts as unset
  Subscription reports;
};

}  // namespace sprout
