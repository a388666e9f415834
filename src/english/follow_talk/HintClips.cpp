/*
 * Runs the mascot through three animations for each kind of answer: appear, stay and leave.
 * PlayAnimWait starts the first two, PlayAnimContinue the last, and PlayWhole joins them for
 * callers that don't time the leaving themselves.
 */
#include "english/follow_talk/HintClips.h"

#include "engine/core/Clock.h"

namespace sprout {
namespace FollowTalk {

Asset<Clip> HintClips::GetRandomRightClip() {
  current_right_clip = right_clip.at(Chance::Int(0, static_cast<int>(right_clip.size())));
  return current_right_clip;
}

void HintClips::PlayAnimWait(Answer answer) {
  panel->SetActive(true);
  speaker->SetActive(false);
  words->text = std::string(answer == Right ? "Great!" : answer == Wrong ? "再试一次" : "加油！");
  const float seconds = anim->Play(std::to_string(answer)).duration;
  staying = After(seconds, [this, answer] { anim->Play(std::to_string(answer + 1), 0); }, this);
}

Task HintClips::PlayAnimContinue(Answer answer) {
  // Without this, a timer still pending could start the staying animation over the leaving one.
  staying.Cancel();
  co_await Seconds{anim->Play(std::to_string(answer + 2)).duration};
  panel->SetActive(false);
  speaker->SetActive(true);
}

Task HintClips::PlayWhole(Answer answer) {
  PlayAnimWait(answer);
  // For Wrong this waits for animations 4 and 5, one round of staying, before 6 plays.
  co_await Seconds{anim->Duration(std::to_string(answer)) + anim->Duration(std::to_string(answer + 1))};
  co_await PlayAnimContinue(answer);
}

}  // namespace FollowTalk

DESCRIBE(FollowTalk::HintClips, Field(right_clip), Field(wrong_clip), Field(anim), Field(panel),
         Field(speaker), Field(words), Method(PlayAnimForRight), Method(PlayAnimForWrong),
         Method(PlayAnimForNext));

}  // namespace sprout
