#pragma once
// Flights that are computed frame by frame.
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

// Flies straight to a point, climbs in a turn, flips over and flies to a second point.
class PhysicsMove : public Component {
 public:
  struct PointArgs {
    Action callback;  // it has arrived there
    Vec3 position;    // in the world
  };
  float _1acceleration = 5;  // twice this is the speed to the first point, in units a second
  float _3acceleration = 5;  // the speed to the second one
  float acceleration = 2;    // how fast it drifts to the side while it climbs; goes down to -1
  float MaxHeight = 2;       // where the climb ends

  void SetPointAndStart(PointArgs args1, PointArgs args2);
  void Update() override;

 private:
  enum class Stage { Rest, First, Climb, Second };
  bool GoTo(Vec3 point, float speed);  // true when it was there already
  void Climb(float seconds);
  void FlyBack(float seconds);
  Stage stage = Stage::Rest;
  PointArgs first, second;
  bool flip = false;
};

// A shooting star: begins somewhere above, drifts down to the left and is gone after ten seconds.
class MeteorPhysicMove : public Component {
 public:
  void Start() override;
  void Update() override;

 private:
  float curientTime = 0;
};

namespace ObjectHelper {
void DesotryObject(Entity* obj);  // from any thread; in a later frame
}  // namespace ObjectHelper

}  // namespace sprout
