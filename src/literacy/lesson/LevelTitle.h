#pragma once
// The title screen of a literacy level. Its picture appears with two animations while the title is spoken;
// then the level's first module starts.
#include "engine/core/Task.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

enum class PlayStatus { None, PlayAnim1, PlayAnim2, PlayAnim2Complete };

class LevelTitle : public Component {
 public:
  Task PlaySweetConeAnimator();                                  // plays the sounds of the first animation
  void StartSweetCone() { StartTask(PlaySweetConeAnimator()); }  // called by the scene's animation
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
  Ref<Object> zi;  // its child object "display" shows the picture
  Ref<AudioSource> audioDub, AudioDubSound;
  PlayStatus playStatus = PlayStatus::None;
  bool completeAudio = false, completeAnim = false, isLeaving = false;
};

}  // namespace sprout
