#pragma once
// The mascot appears on top of a lesson's film and speaks a tip. When its animation has ended, it is
// destroyed, even if it is still speaking.
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class LessonTips : public Component {
 public:
  Action actionComplete;
  // Plays one of the mascot's animations: "1" praises the child, "2" encourages it.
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
