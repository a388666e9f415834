#pragma once
// The title screen of a literacy level. The title's picture appears with two animations while the title is
// spoken. Then the first part of the level starts.
#include "engine/core/Task.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

enum class PlayStatus { None, PlayAnim1, PlayAnim2, PlayAnim2Complete };

class LevelTitle : public Component {
 public:
  Task PlaySweetConeAnimator();  // plays the sounds that belong to the first animation
  // Starts the sounds; called by the first animation.
  void StartSweetCone() { StartTask(PlaySweetConeAnimator()); }
  static float GetLengthByName(const Animator& animator, const std::string& name) {
    return animator.LengthOf(name);
  }

  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  void ShowPicture();
  void PlayTitle();
  Ref<Animator> animTitle;
  Ref<Object> zi;  // the object whose child object "display" shows the title's picture
  Ref<AudioSource> audioDub, AudioDubSound;
  PlayStatus playStatus = PlayStatus::None;
  bool completeAudio = false, completeAnim = false, isLeaving = false;
};

}  // namespace sprout
