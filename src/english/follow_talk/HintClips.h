#pragma once
// The mascot that answers what the child has said, and its voices.
#include "engine/core/ScenePart.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/Clip.h"
#include "engine/text/Text.h"

namespace sprout::FollowTalk {

class HintClips : public ScenePart<HintClips> {
 public:
  // In wrong_clip, behind the prompts for the second and the third try.
  static constexpr size_t WrongSound = 3, MovingOn = 4;

  std::vector<Asset<Clip>> right_clip, wrong_clip;
  Ref<Armature> anim;
  Ref<Object> panel, speaker;  // it takes the place of the mascot who says the sentences
  Ref<Text> words;
  Asset<Clip> current_right_clip;

  Asset<Clip> GetRandomRightClip();
  // The mascot comes and stays.
  void PlayAnimForRightWait() { PlayAnimWait(Right); }
  void PlayAnimForWrongWait() { PlayAnimWait(Wrong); }
  void PlayAnimForNextWait() { PlayAnimWait(Next); }
  // The mascot leaves; the task ends when it is gone.
  Task PlayAnimForRightContinue() { return PlayAnimContinue(Right); }
  Task PlayAnimForWrongContinue() { return PlayAnimContinue(Wrong); }
  Task PlayAnimForNextContinue() { return PlayAnimContinue(Next); }
  // All three in one go, for scenes.
  void PlayAnimForRight() { StartTask(PlayWhole(Right)); }
  void PlayAnimForWrong() { StartTask(PlayWhole(Wrong)); }
  void PlayAnimForNext() { StartTask(PlayWhole(Next)); }

 private:
  // Each is the first of three animations: the mascot comes, stays and goes.
  enum Answer { Right = 1, Wrong = 4, Next = 7 };
  void PlayAnimWait(Answer answer);
  Task PlayAnimContinue(Answer answer);
  Task PlayWhole(Answer answer);
  Timer staying;
};

}  // namespace sprout::FollowTalk
