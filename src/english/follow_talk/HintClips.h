#pragma once
// The mascot that comments on the child's answers in follow-talk, and its voices.
#include "engine/core/ScenePart.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/Clip.h"
#include "engine/text/Text.h"

namespace sprout::FollowTalk {

class HintClips : public ScenePart<HintClips> {
 public:
  // Positions of two sounds in `wrong_clip`. The first entries are the prompts for a second and a third
  // try.
  static constexpr size_t WrongSound = 3, MovingOn = 4;

  std::vector<Asset<Clip>> right_clip, wrong_clip;
  Ref<Armature> anim;
  // `speaker` is the mascot that says the sentences; it is hidden while `panel` is shown
  Ref<Object> panel, speaker;
  Ref<Text> words;
  Asset<Clip> current_right_clip;

  Asset<Clip> GetRandomRightClip();
  // The mascot appears and stays.
  void PlayAnimForRightWait() { PlayAnimWait(Right); }
  void PlayAnimForWrongWait() { PlayAnimWait(Wrong); }
  void PlayAnimForNextWait() { PlayAnimWait(Next); }
  // The mascot leaves. The task ends when it is gone.
  Task PlayAnimForRightContinue() { return PlayAnimContinue(Right); }
  Task PlayAnimForWrongContinue() { return PlayAnimContinue(Wrong); }
  Task PlayAnimForNextContinue() { return PlayAnimContinue(Next); }
  // Called by scenes. The mascot appears, stays for a while and leaves.
  void PlayAnimForRight() { StartTask(PlayWhole(Right)); }
  void PlayAnimForWrong() { StartTask(PlayWhole(Wrong)); }
  void PlayAnimForNext() { StartTask(PlayWhole(Next)); }

 private:
  // The number of the animation in which the mascot appears. The next two numbers are the ones in which it
  // stays and leaves.
  enum Answer { Right = 1, Wrong = 4, Next = 7 };
  void PlayAnimWait(Answer answer);
  Task PlayAnimContinue(Answer answer);
  Task PlayWhole(Answer answer);
  Timer staying;
};

}  // namespace sprout::FollowTalk
