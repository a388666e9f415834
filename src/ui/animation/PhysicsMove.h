#pragma once
// Flight animations that are computed frame by frame.
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

// A flight in three parts: straight to a first point, up in a curve, then flipped to a second point.
class PhysicsMove : public Component {
 public:
  struct PointArgs {
    Action callback;  // called when the point is reached
    Vec3 position;    // the target's position in the world
  };
  float _1acceleration = 5;  // half of the speed to the first point, in units a second
  float _3acceleration = 5;  // the speed to the second point, in units a second
  float acceleration = 2;    // the sideways speed during the climb, which falls to -1
  float MaxHeight = 2;       // the height at which the climb ends

  void SetPointAndStart(PointArgs args1, PointArgs args2);
  void Update() override;

 private:
  enum class Stage { Rest, First, Climb, Second };
  bool GoTo(Vec3 point, float speed);  // returns true if the point was reached before this frame
  void Climb(float seconds);
  void FlyBack(float seconds);
  Stage stage = Stage::Rest;
  PointArgs first, second;
  bool flip = false;
};

// A shooting star: it starts at a random point above, drifts down to the left and is destroyed after ten
// seconds.
class MeteorPhysicMove : public Component {
 public:
  void Start() override;
  void Update() override;

 private:
  float curientTime = 0;
};

namespace ObjectHelper {
void DesotryObject(Entity* obj);  // may be called from any thread; the object is destroyed in a later frame
}  // namespace ObjectHelper

}  // namespace sprout
