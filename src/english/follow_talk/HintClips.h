#pragma once
// The mascot that comments on the child's answers in the speaking exercise, and the comments that it speaks.
#include "engine/core/ScenePart.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/Clip.h"
#include "engine/text/Text.h"

namespace sprout::FollowTalk {

class HintClips : public ScenePart<HintClips> {
 public:
  // The positions of two sounds in `wrong_clip`: the sound for a wrong answer, and the comment before the
  // next sentence. The positions 0 and 1 ask for a second and a third try.
  static constexpr size_t WrongSound = 3, MovingOn = 4;

  std::vector<Asset<Clip>> right_clip, wrong_clip;
  Ref<Armature> anim;
  // `speaker` is the mascot that reads the sentences out; it is hidden while `panel`, with the commenting
  // mascot, is shown
  Ref<Object> panel, speaker;
  Ref<Text> words;
  Asset<Clip> current_right_clip;

  Asset<Clip> GetRandomRightClip();
  // Functions that let the mascot appear. It stays until one of the Continue functions is called.
  void PlayAnimForRightWait() { PlayAnimWait(Right); }
  void PlayAnimForWrongWait() { PlayAnimWait(Wrong); }
  void PlayAnimForNextWait() { PlayAnimWait(Next); }
  // Functions that let the mascot leave. Their task ends when it has gone.
  Task PlayAnimForRightContinue() { return PlayAnimContinue(Right); }
  Task PlayAnimForWrongContinue() { return PlayAnimContinue(Wrong); }
  Task PlayAnimForNextContinue() { return PlayAnimContinue(Next); }
  // Functions that scenes call. They let the mascot appear, stay for a while and leave.
  void PlayAnimForRight() { StartTask(PlayWhole(Right)); }
  void PlayAnimForWrong() { StartTask(PlayWhole(Wrong)); }
  void PlayAnimForNext() { StartTask(PlayWhole(Next)); }

 private:
  // Kinds of answers. Each value is the number of the animation with which the mascot appears after such an
  // answer. The next two numbers are the animations with which it stays and leaves.
  enum Answer { Right = 1, Wrong = 4, Next = 7 };
  void PlayAnimWait(Answer answer);
  Task PlayAnimContinue(Answer answer);
  Task PlayWhole(Answer answer);
  Timer staying;
};

}  // namespace sprout::FollowTalk
