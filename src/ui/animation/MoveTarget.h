#pragma once
// Dragging things to their places. One MoveTargetTouch leads the drags of a game; each place has a
// MoveTargetObject, which tells it over the message bus that something touches the place. When the finger
// lets go, the thing glides to the place that accepts it, or back. What is what and what fits is said by the
// owner, usually a level script, by functions.
#include <functional>
#include <string>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

class MoveTargetObject : public Component, public ContactTarget {
 public:
  std::string messengerName;  // "CollisionTarget" unless it is set
  std::string triggerName;    // names of what it reacts to begin like this

  void Start() override;
  void OnContact(const Contact& contact) override;
};

class MoveTargetTouch : public Component {
 public:
  bool IsCopy = false;                 // drags a copy, which goes when it has come back
  bool AutoMoveToTarget = false;       // decides at the first touch of a place; letting go always leads back
  bool IsMoveToTouchPosition = false;  // what is accepted lands under the finger
  std::string MessengerName;           // "CollisionTarget" unless it is set
  float MoveObjectZ = 0;               // while it is dragged
  float MoveSpeed = 0, MoveOriginSpeed = 0, RotateSpeed = 0, ScaleSpeed = 0;  // in seconds; 0 becomes 0.5

  std::function<bool(Object*)> Condition;              // may it be dragged?
  std::function<bool(Object*, Object*)> CheckCorrect;  // does it fit into that place?
  std::function<void(Object*)> MouseDownCallback, MouseUpCallback, MoveOriginCompleteCallback;
  std::function<void(Object*, Object*)> MoveTargetCallback, MoveTargetCompleteCallback;  // begins, ends
  std::function<void(Object*, Vec3)> MoveObjectInject;
  std::function<Vec3(Object*, Vec3)> MoveOriginInject;  // may send it elsewhere than back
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
  Vec3 originPosition, offset;  // an origin of 0, 0, 0 means none
  Subscription reports;
};

}  // namespace sprout
