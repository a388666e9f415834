#pragma once
// The moving things in the landscape of the map: the rides of an amusement park, and things that float.
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// Plays the props of one page, one at a time. Their state "1" is the rest, "2" to "4" are plays.
class LevelSceneAnimator1 : public Component {
 public:
  void AnimatorClickEvent(std::string colliderName);  // an unknown name plays the last prop again
  static float GetLengthByName(const Animator& animator, const std::string& name) {
    return animator.LengthOf(name);
  }
  void OnEnable() override;
  void Start() override;

 private:
  DESCRIBED;
  float Begin(Animator& prop, int state);  // gives its length
  Task PlayProp(Ref<Animator> prop);
  Task PlaySweetCone();
  Task PlayClown();

  // A page has only some of them.
  Ref<Animator> ferriSwheel, ferrisWheelStar, octopus, slide, swing, carousel, rollerCoaster, rotarySwing,
      rotaryStar, bird, riverGoose, sweetCone, circustroupClown, pirate, waterSlide, rotatingCup;
  bool isAnimatorIng = false;
  Ref<Animator> objAnimator;  // the one that was chosen last
  int sweetConeNum = 2, circustroupClownNum = 2;
  Ref<AudioSource> audioDubProp;
};

// Bobs up and down, but only while it is on the screen: the map rests when nothing moves.
class MLevelFloating : public Component {
 public:
  float radian = 0, perRadian = 0.1f;  // the phase, and its step in each frame
  float radius = 2;                    // doubled or tripled by chance
  void Start() override;
  void Update() override;

 private:
  Vec3 oldPos;
};

}  // namespace sprout
