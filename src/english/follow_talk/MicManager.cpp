/*
 * Records the child's answer, waits for its score and decides how the game goes on. Touch starts a
 * recording, and a second tap or the full ring ends it through Check and StopRecord. The device's
 * reply reaches ScoreCallback, whose stored callback runs Marking; that leads to AskAgain, Reward
 * or Save. A timer calls Save if no reply comes, and both ways pass through ShowIdle, which
 * cancels that timer. AskAgain starts the next recording itself.
 */
#include "english/follow_talk/MicManager.h"

#include "engine/core/Words.h"
#include "engine/device/HostDevice.h"
#include "engine/sound/Microphone.h"
#include "english/follow_talk/GlobalManager.h"
#include "english/follow_talk/HintClips.h"
#include "english/follow_talk/Presentation.h"
#include "lessons/LevelSceneHelper.h"

namespace sprout {
namespace FollowTalk {
namespace {

GetScore& Score() { return *GetScore::_instance; }
HintClips& Hints() { return *HintClips::_instance; }

Seconds Play(Asset<Clip> clip) {
  ClipManager::_instance->player->Play(clip);
  return Seconds{LengthOf(clip)};
}

}  // namespace

void GetScore::ScoreCallback(std::string score) {
  _score = SpokenAnswer::ScoreIn(score).value_or(0);
  isSilent = IsSilence(score);
  const auto parts = Split(score, '+');
  if (parts.size() > 1 && parts[0].find("error") == std::string_view::npos) {
    LogInfo("--------分数-----{}", parts[0]);
    text->text = fmt::format("(测试)获得分数: {}", parts[0]);
    Mp3File = parts[1];
  }
  // The callback is emptied before it runs, so a second reply finds nothing to call, and the
  // waiter may set a new one.
  if (Action waiter = std::exchange(callback, {})) waiter();
}

// ---- Recording the child ----

void MicManager::Invite() {
  PlayDragonAnim(touch_anim, true);
  mic->interactable = true;
  Touch();
}

void MicManager::Touch() {
  if (Game().stop) return;
  if (Game().record) return Check();
  Game().record = isStartRecord = true;
  PlayDragonAnim(record_anim, true);
  _bgAnim->object->SetActive(true);
  _bgAnim->Play(std::to_string(save_anim), 0);
  Bg_Image->SetActive(true);
  Record();
}

void MicManager::Record() {
  if (!HostDevice::Get().IsAndroid()) return;
  HostDevice::TellAndroid("StartRecordEngine", {Game().Sentence(), "Score", "ScoreCallback"});
  Score().callback = [this] {
    // Only a reply raises the count, so a recording that times out isn't counted.
    ++Game().use_chance[Game().step];
    Marking();
  };
}

void MicManager::Update() {
  if (!Game().record || !isStartRecord) return;
  if (record_time >= total_record_time) return Check();
  record_time += Time::Delta();
  // After 2.5 of 5 seconds the ring is half full; at 5 the check above ends the recording.
  SetRing(record_time / total_record_time);
}

void MicManager::PlayDragonAnim(int id, bool loop) { _animation->Play(std::to_string(id), loop ? 0 : -1); }

float MicManager::GetMaxVolume() const {
  int16_t loudest = 0;
  // Negative samples never win against the initial 0, so the result stays from 0 to 1; a peak of
  // 16384 gives about 0.5.
  for (const int16_t sample : Microphone::LatestSamples(128)) loudest = std::max(loudest, sample);
  return float(loudest) / INT16_MAX;
}

void MicManager::SetRing(float share) { Bg_Image->Child(0)->Get<Image>()->SetFill(share); }

void MicManager::ShowIdle() {
  Game().record = isStartRecord = false;
  Game().stop = true;
  record_time = 0;
  scoreWait.Cancel();
  PlayDragonAnim(1, false);
  _bgAnim->object->SetActive(false);
  Bg_Image->SetActive(false);
  SetRing(0);
}

void MicManager::Check() {
  // ShowIdle has to come first, because it cancels scoreWait, which StopRecord then starts.
  ShowIdle();
  StopRecord();
}

void MicManager::StopRecord() {
  if (!HostDevice::Get().IsAndroid()) return Marking();
  scoreWait = After(local_wait_time, [this] { Save(); }, this);
  HostDevice::TellAndroid("StopRecordEngine");
}

void MicManager::ChangeSceneAction() {
  if (!Game().record) return;
  ShowIdle();
  StopRecord();
}

void MicManager::forSkip() {
  // This is read first because StopWaiting empties the callback.
  const bool isListening = static_cast<bool>(Score().callback);
  StopWaiting();
  ShowIdle();
  if (isListening) HostDevice::TellAndroid("StopRecordEngine");
}

void MicManager::StopWaiting() {
  if (GetScore::_instance) Score().callback = {};
  isStartRecord = false;
  scoreWait.Cancel();
  StopTasks();
}

void MicManager::OnDisable() {
  HostDevice::TellAndroid("resolveStopRecord");
  StopWaiting();
}

// ---- Reacting to the score ----

// Reacts to the score: the child tries the sentence again, gets coins, or goes on to the next sentence.
void MicManager::Marking() {
  ShowIdle();
  Game().hasSpoken |= !Score().isSilent;
  // Wrong answers with error at 0 or 1 bring another try. At 2 the child gets 1 coin if it has
  // spoken in at least one try, otherwise none, and Save runs at once with false.
  const Outcome outcome = OutcomeOf(Score()._score, Game().error, Game().hasSpoken);
  if (outcome.triesAgain) StartTask(AskAgain());
  else if (outcome.gold > 0) StartTask(Reward(outcome));
  else Save(false);
}

Task MicManager::AskAgain() {
  Hints().PlayAnimForWrongWait();
  co_await Play(Hints().wrong_clip.at(HintClips::WrongSound));
  // The old value of error picks the comment, so the first wrong answer uses position 0 and the
  // second position 1.
  co_await Play(Hints().wrong_clip.at(Game().error++));
  co_await Hints().PlayAnimForWrongContinue();
  co_await ClipManager::_instance->Say();
  Touch();
}

Task MicManager::Reward(Outcome outcome) {
  if (outcome.isRight) Hints().PlayAnimForRightWait();
  else Hints().PlayAnimForNextWait();
  // The coins appear after the mascot has spoken, because they make sounds of their own.
  co_await Play(outcome.isRight ? Hints().GetRandomRightClip() : Hints().wrong_clip.at(HintClips::MovingOn));
  Awaited<bool> collected;
  LevelSceneHelper::ShowGoldCollector(outcome.gold, -1, [collected] { collected(true); });
  // The next sentence waits until the collector reports back.
  co_await collected;
  if (outcome.isRight) co_await Hints().PlayAnimForRightContinue();
  else co_await Hints().PlayAnimForNextContinue();
  Save();
}

void MicManager::Save(bool isDone) {
  ShowIdle();
  // Without this, a reply after the timeout would still run Marking for a sentence already
  // finished.
  Score().callback = {};
  Game().FinishSentence(isDone);
}

}  // namespace FollowTalk

DESCRIBE(FollowTalk::GetScore, Field(text), Field(_score), Field(Mp3File), Method(ScoreCallback));
DESCRIBE(FollowTalk::MicManager, Field(mic), Field(_animation), Field(_bgAnim), Field(Bg_Image),
         Field(touch_anim), Field(record_anim), Field(save_anim), Field(total_record_time),
         Field(local_wait_time), Method(Touch), Method(ChangeSceneAction), Method(GetMaxVolume));

}  // namespace sprout
