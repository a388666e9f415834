#include "english/follow_talk/MicManager.h"

#include "engine/device/HostDevice.h"
#include "english/follow_talk/GlobalManager.h"
#include "english/follow_talk/HintClips.h"
#include "english/follow_talk/Presentation.h"
#include "lessons/LevelSceneHelper.h"
#include "platform/PreferenceKeys.h"
#include "ui/GameManager.h"

namespace sprout {
namespace FollowTalk {
namespace {

constexpr const char* AlertKey = "FollowTalk_NetworkAlert";
constexpr PreferenceKey<int> KnowsOfNetwork{{AlertKey}};

GetScore& Score() { return *GetScore::_instance; }
HintClips& Hints() { return *HintClips::_instance; }
bool IsUsedUp() { return Game().use_chance[Game().step] >= MostScorings; }

Seconds Play(Asset<Clip> clip) {
  ClipManager::_instance->player->Play(clip);
  return Seconds{LengthOf(clip)};
}

}  // namespace

void GetScore::ScoreCallback(std::string score) {
  _score = ScoreOf(score);
  LogInfo("--------分数-----{}", _score);
  if (Action waiter = std::exchange(callback, {})) waiter();
}

// ---- Recording ----

void MicManager::Invite() {
  _animation->Play(std::to_string(touch_anim), 0);
  mic->interactable = true;
  Touch();
}

void MicManager::Touch() {
  if (Game().stop) return;
  if (Game().record) return Check();
  Game().record = isStartRecord = true;
  _animation->Play(std::to_string(record_anim), 0);
  _bgAnim->object->SetActive(true);
  _bgAnim->Play(std::to_string(save_anim), 0);
  Bg_Image->SetActive(true);
  Record();
}

void MicManager::Record() {
  if (!HostDevice::Get().IsAndroid() || IsUsedUp() || Game().error >= MostRetries) return;
  HostDevice::TellAndroid("StartRecordEngine", {Game().GetText(), "Score", "ScoreCallback"});
  Score().callback = [this] {
    ++Game().use_chance[Game().step];
    Marking();
  };
}

void MicManager::Update() {
  if (!Game().record || !isStartRecord) return;
  if (record_time >= total_record_time) return Check();
  record_time += Time::Delta();
  SetRing(record_time / total_record_time);
}

void MicManager::SetRing(float share) { Bg_Image->Child(0)->Get<Image>()->SetFill(share); }

void MicManager::ShowIdle() {
  Game().record = isStartRecord = false;
  Game().stop = true;
  record_time = 0;
  scoreWait.Cancel();
  _animation->Play("1");
  _bgAnim->object->SetActive(false);
  Bg_Image->SetActive(false);
  SetRing(0);
}

void MicManager::Check() {
  ShowIdle();
  if (HostDevice::Get().Network() == Reachability::None) CheckOffline();
  else StopRecord();
}

void MicManager::CheckOffline() {
  Score().callback = {};
  HostDevice::TellAndroid("StopRecordEngine");
  const auto markAsWrong = [self = Ref(this)] {
    if (!self) return;
    Score()._score = 0;
    self->Marking();
  };
  if (KnowsOfNetwork.Get() != 0) markAsWrong();
  else GameManager::Instance().ShowNetworkAlert("网络不好，请联系家长", AlertKey, markAsWrong);
}

void MicManager::StopRecord() {
  if (!HostDevice::Get().IsAndroid()) return Marking();
  if (IsUsedUp()) return Save();
  if (Game().error >= MostRetries) return Marking();  // with the score before
  scoreWait = After(local_wait_time, [this] { Save(); }, this);
  HostDevice::TellAndroid("StopRecordEngine");
}

void MicManager::Cancel() {
  HostDevice::TellAndroid("resolveStopRecord");
  if (GetScore::_instance) Score().callback = {};
  isStartRecord = false;
  scoreWait.Cancel();
  StopTasks();
}

void MicManager::OnDestroy() { KnowsOfNetwork.Set(0); }

// ---- What follows ----

// A device may also end the recording by itself.
void MicManager::Marking() {
  ShowIdle();
  const Outcome outcome = OutcomeOf(Score()._score, Game().error);
  StartTask(outcome.gold > 0 ? Reward(outcome) : AskAgain());
}

Task MicManager::AskAgain() {
  Hints().PlayAnimWait(HintClips::Wrong);
  co_await Play(Hints().wrong_clip.at(HintClips::WrongSound));
  co_await Play(Hints().wrong_clip.at(Game().error++));
  co_await Hints().PlayAnimContinue(HintClips::Wrong);
  co_await ClipManager::_instance->Say();
  Touch();
}

Task MicManager::Reward(Outcome outcome) {
  const HintClips::Answer answer = outcome.isRight ? HintClips::Right : HintClips::Next;
  Hints().PlayAnimWait(answer);
  // The coin has sounds of its own, so it comes after the voice.
  co_await Play(outcome.isRight ? Hints().GetRandomRightClip() : Hints().wrong_clip.at(HintClips::MovingOn));
  Awaited<bool> collected;
  LevelSceneHelper::ShowGoldCollector(outcome.gold, -1, [collected] { collected(true); });
  co_await collected;
  co_await Hints().PlayAnimContinue(answer);
  Save();
}

void MicManager::Save() {
  ShowIdle();
  Score().callback = {};
  Game().FinishSentence();
}

}  // namespace FollowTalk

DESCRIBE(FollowTalk::GetScore, Field(_score), Method(ScoreCallback));
DESCRIBE(FollowTalk::MicManager, Field(mic), Field(_animation), Field(_bgAnim), Field(Bg_Image),
         Field(touch_anim), Field(record_anim), Field(save_anim), Field(total_record_time),
         Field(local_wait_time), Method(Touch));

}  // namespace sprout
