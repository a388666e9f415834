#pragma once
// A figure that appears in front of a lesson and speaks a tip. When its animation has ended, it is destroyed,
// even if it is still speaking.
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class LessonTips : public Component {
 public:
  Action actionComplete;
  // Shows the figure's animation "1" or "2".
  void PlayAnim(std::string name);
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
