#pragma once
// The animated objects in the map's landscape: the rides of an amusement park, and objects that float.
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// Animates the rides on one page, one at a time. Their animation "1" is the idle one; taps play "2" to "4".
class LevelSceneAnimator1 : public Component {
 public:
  // for an unknown name, repeats the last ride's animation
  void AnimatorClickEvent(std::string colliderName);
  static float GetLengthByName(const Animator& animator, const std::string& name) {
    return animator.LengthOf(name);
  }
  void OnEnable() override;
  void Start() override;

 private:
  DESCRIBED;
  float Begin(Animator& prop, int state);  // returns the animation's length
  Task PlayProp(Ref<Animator> prop);
  Task PlaySweetCone();
  Task PlayClown();

  // Each page has only some of these rides; the others are null.
  Ref<Animator> ferriSwheel, ferrisWheelStar, octopus, slide, swing, carousel, rollerCoaster, rotarySwing,
      rotaryStar, bird, riverGoose, sweetCone, circustroupClown, pirate, waterSlide, rotatingCup;
  bool isAnimatorIng = false;
  Ref<Animator> objAnimator;  // the ride that was tapped last
  int sweetConeNum = 2, circustroupClownNum = 2;
  Ref<AudioSource> audioDubProp;
};

// Moves its object up and down, but only while it is visible, so that the map isn't redrawn for nothing.
class MLevelFloating : public Component {
 public:
  float radian = 0, perRadian = 0.1f;  // the phase of the movement, and how much it advances in each frame
  float radius = 2;                    // the height of the movement; randomly doubled or tripled
  void Start() override;
  void Update() override;

 private:
  Vec3 oldPos;
};

}  // namespace sprout
