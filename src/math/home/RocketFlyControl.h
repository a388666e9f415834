#pragma once
// The mascot's rocket on the mathematics home screen. It flies in, moves along when the row of levels is
// scrolled. While it rests, the mascot blinks.
#include "engine/core/Frame.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class RocketFlyControl : public Component {
 public:
  // Moves the rocket to the scroll position `pos` of the row of levels, from 0 to 1.
  void UpdateDirection(Vec2 pos);
  void MoveZefGoNext(Vec2 targetPos, Action callback);

  void OnEnable() override;
  void Update() override;

 private:
  DESCRIBED;
  struct Heading {
    const char *idle, *leadIn, *flight, *blink;
  };
  static constexpr Heading Right{"1", "5", "6", "11"}, Left{"12", "16", "17", "19"};

  static Task FlyIn(Ref<RocketFlyControl> rocket);
  void ChangeDirectionStatus();
  void Blink();
  void rsetStatus();

  Ref<Armature> zefRocket;
  Ref<Object> rectScrollContent;
  float curientTime = 0;  // seconds since the mascot has blinked
  bool isFlying = false, isBlinking = false, isFirstFly = true;
  float tempPos = 0;
  const Heading* direction = &Right;
  float stillTime = 0;
  Vec3 objPos;
  Timer leadIn;
};

}  // namespace sprout
