#pragma once
// Components that let objects fly. Their positions are computed frame by frame, without tweens.
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

// A flight in three parts. The object flies straight to a first point, then up in a curve, and at last it is
// mirrored and flies to a second point.
class PhysicsMove : public Component {
 public:
  struct PointArgs {
    Action callback;  // called when the object has reached this point of its flight
    Vec3 position;    // the world position of this point of the flight
  };
  // Half of the object's speed on its way to the first point, in world units per second.
  float _1acceleration = 5;
  float _3acceleration = 5;  // the object's speed on its way to the second point, in world units per second
  // The object's sideways speed when it begins to climb; it decreases to −1 during the climb.
  float acceleration = 2;
  float MaxHeight = 2;  // the height at which the object stops climbing

  void SetPointAndStart(PointArgs args1, PointArgs args2);
  void Update() override;

 private:
  enum class Stage { Rest, First, Climb, Second };
  // Moves the object towards a point; returns true if it had already arrived before this frame.
  bool GoTo(Vec3 point, float speed);
  void Climb(float seconds);
  void FlyBack(float seconds);
  Stage stage = Stage::Rest;
  PointArgs first, second;
  bool flip = false;
};

// A shooting star. It appears at a random place in the upper part of the screen, drifts down to the left and
// is destroyed after ten seconds.
class MeteorPhysicMove : public Component {
 public:
  void Start() override;
  void Update() override;

 private:
  float curientTime = 0;
};

namespace ObjectHelper {
void DesotryObject(Entity* obj);  // destroys the object in one of the next frames; any thread may call it
}  // namespace ObjectHelper

}  // namespace sprout
