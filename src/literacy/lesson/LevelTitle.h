#pragma once
// Opens a literacy level: its picture comes in two movements while its title is spoken, then the first module
// follows.
#include "engine/core/Task.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

enum class PlayStatus { None, PlayAnim1, PlayAnim2, PlayAnim2Complete };

class LevelTitle : public Component {
 public:
  Task PlaySweetConeAnimator();                                  // the sounds that go with the first movement
  void StartSweetCone() { StartTask(PlaySweetConeAnimator()); }  // for the scene's animation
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
  Ref<Object> zi;  // its child "display" shows the picture
  Ref<AudioSource> audioDub, AudioDubSound;
  PlayStatus playStatus = PlayStatus::None;
  bool completeAudio = false, completeAnim = false, isLeaving = false;
};

}  // namespace sprout
