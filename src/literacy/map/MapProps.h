#pragma once
// The animated objects in the landscape of the literacy map: the rides of an amusement park, and things that
// float.
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// Animates the rides on a page of the map when they are tapped, one at a time. Each ride has an idle
// animation, "1", and the animations "2" to "4" for taps.
class LevelSceneAnimator1 : public Component {
 public:
  // Animates the amusement park ride with this name. If the name is unknown, animates the ride that was
  // tapped last.
  void AnimatorClickEvent(std::string colliderName);
  static float GetLengthByName(const Animator& animator, const std::string& name) {
    return animator.LengthOf(name);
  }
  void OnEnable() override;
  void Start() override;

 private:
  DESCRIBED;
  // Starts an animation of an amusement park ride, and returns its length in seconds.
  float Begin(Animator& prop, int state);
  Task PlayProp(Ref<Animator> prop);
  Task PlaySweetCone();
  Task PlayClown();

  // The amusement park rides. Each page of the map has only some of them; the others are null.
  Ref<Animator> ferriSwheel, ferrisWheelStar, octopus, slide, swing, carousel, rollerCoaster, rotarySwing,
      rotaryStar, bird, riverGoose, sweetCone, circustroupClown, pirate, waterSlide, rotatingCup;
  bool isAnimatorIng = false;
  Ref<Animator> objAnimator;  // the amusement park ride that the child has tapped last
  int sweetConeNum = 2, circustroupClownNum = 2;
  Ref<AudioSource> audioDubProp;
};

// Lets its object float up and down. It only moves while it is visible, because each movement redraws the
// map.
class MLevelFloating : public Component {
 public:
  // `radian` is the present angle of the wave-like movement, `perRadian` how much it grows in each frame.
  float radian = 0, perRadian = 0.1f;
  float radius = 2;  // how far the object moves up and down; doubled or tripled at random
  void Start() override;
  void Update() override;

 private:
  Vec3 oldPos;
};

}  // namespace sprout
