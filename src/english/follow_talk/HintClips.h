#pragma once
// The mascot that answers what the child has said, and its voices.
#include "engine/skeleton/Armature.h"
#include "engine/sound/Clip.h"
#include "engine/text/Text.h"
#include "english/lessons/LevelConfig.h"

namespace sprout::FollowTalk {

class HintClips : public ScenePart<HintClips> {
 public:
  // Each is the first of three animations: the mascot comes, stays and goes.
  enum Answer { Right = 1, Wrong = 4, Next = 7 };
  // In wrong_clip, behind the prompts for the second and the third try.
  static constexpr size_t WrongSound = 3, MovingOn = 4;

  std::vector<Asset<Clip>> right_clip, wrong_clip;
  Ref<Armature> anim;
  Ref<Object> panel, speaker;  // it takes the place of the mascot who says the sentences
  Ref<Text> words;

  Asset<Clip> GetRandomRightClip() const;
  void PlayAnimWait(Answer answer);
  Task PlayAnimContinue(Answer answer);  // until it is gone
  // All three in one go, for scenes.
  void PlayAnimForRight() { StartTask(PlayWhole(Right)); }
  void PlayAnimForWrong() { StartTask(PlayWhole(Wrong)); }
  void PlayAnimForNext() { StartTask(PlayWhole(Next)); }

 private:
  Task PlayWhole(Answer answer);
  Timer staying;
};

}  // namespace sprout::FollowTalk
