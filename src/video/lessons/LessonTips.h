#pragma once
// A spoken tip that lies over a lesson. It ends with its animation, even if the voice is still playing, and
// is then destroyed.
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class LessonTips : public Component {
 public:
  Action actionComplete;
  void PlayAnim(std::string name);  // `name` is the animation's name, "1" or "2"
  void Update() override;

 protected:
  DESCRIBED;
  virtual void PlaySounds(const std::string& name);
  Ref<Animator> animator;
  Ref<AudioSource> audioDub, audioEffect;
};

class LessonBeginTips : public LessonTips {
  void PlaySounds(const std::string& name) override;
};

}  // namespace sprout
