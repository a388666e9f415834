#pragma once
// A spoken tip over a lesson. It lasts as long as its animation, whatever its voice does, and then goes away.
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class LessonTips : public Component {
 public:
  Action actionComplete;
  void PlayAnim(std::string name);  // "1" or "2"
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
