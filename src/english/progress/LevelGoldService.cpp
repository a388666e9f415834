#include "english/progress/LevelGoldService.h"

#include <fmt/ranges.h>

#include "accounts/Membership.h"
#include "engine/core/Bus.h"
#include "engine/core/Words.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "progress/rewards/GoldService.h"
#include "ui/AudioHelper.h"

namespace sprout {
namespace {

constexpr int FirstCelebrated = 4, UsualReward = 100;

// Returns the preference key that keeps the learner's unclaimed rewards while the learner is logged out.
std::string KeyOfLearner() {
  return fmt::format("{}_{}", LevelGoldService::RewardKey.name, EnglishMembership.UserId());
}

std::vector<int> LevelsIn(const std::string& list) {
  std::vector<int> levels;
  for (std::string_view piece : Split(list, ','))
    if (const int level = DataConverter::ToInt(std::string(piece)); level > 0) levels.push_back(level);
  return levels;
}

bool IsOnHome() { return Scenes::ActiveName() == SubApps::English.homeScene && !LoadingCtrl::IsLeaving(); }

void AnnounceBalance() {
  const int balance = UserDefaultKey::LevelGold_TotalGold.Get();
  if (balance <= 0) return;
  Bus::Send(MsgConst::UpdateGold, balance);
  UserDefaultKey::LevelGold_TotalGold.Set(0);
}

}  // namespace

LevelGoldService::LevelGoldService() {
  for (const int level : LevelsIn(Preferences::GetText(KeyOfLearner()))) AddReward(level);
  Preferences::Remove(KeyOfLearner());
}

void LevelGoldService::LeaveLearner() {
  if (const std::string pending = RewardKey.Get(); !pending.empty())
    Preferences::Set(KeyOfLearner(), pending);
  RewardKey.Set("");
  DestoryInstance();
}

void LevelGoldService::AddReward(int levelId) {
  const std::string pending = RewardKey.Get(), level = std::to_string(levelId);
  if (std::ranges::count(Split(pending, ','), level) > 0) return;
  RewardKey.Set(pending.empty() ? level : pending + "," + level);
}

void LevelGoldService::CheckReward() {
  if (isClaiming) return;
  rewardLevel = LevelsIn(RewardKey.Get());
  if (rewardLevel.empty()) return;
  isClaiming = true;
  failList.clear();
  rewardIndex = 0;
  totalGold = rewardGold = reached = 0;
  ClaimNext();
}

void LevelGoldService::ClaimNext() {
  if (rewardIndex >= rewardLevel.size()) return ShowMsg();
  const int level = rewardLevel[rewardIndex++];
  GoldDal::AddGold("achievement", level,
                   [self = Ref(this), level](bool isOk, std::string, int num, int balance) {
                     if (!self) return;
                     if (!isOk) {
                       self->failList.push_back(level);
                     } else if (num > 0) {
                       self->totalGold = std::max(self->totalGold, balance);
                       self->rewardGold += num;
                       self->reached = std::max(self->reached, level);
                     }
                     self->ClaimNext();
                   });
}

// Shows the coins that were claimed for reaching new lessons. Before lesson 4 is reached, nothing is shown
// and the rewards stay stored, so they are claimed again at each visit; the server pays each only once.
void LevelGoldService::ShowMsg() {
  isClaiming = false;
  UserDefaultKey::LevelGold_TotalGold.Set(totalGold);
  if (std::ranges::max(rewardLevel) < FirstCelebrated) return AnnounceBalance();
  RewardKey.Set(fmt::to_string(fmt::join(failList, ",")));
  if (reached < FirstCelebrated || !IsOnHome()) return AnnounceBalance();
  UserDefaultKey::LevelGold_LevelId.Set(reached);
  UserDefaultKey::LevelGold_Gold.Set(rewardGold);
  Create("LevelGold")->SetName("LevelGold");
}

// The dialog that tells the child about its reward for reaching a new lesson.
class LevelGoldBehaviour : public Component {
 public:
  Ref<Text> textGold, textLevel;

  void Start() override {
    const int gold = UserDefaultKey::LevelGold_Gold.Get();
    textGold->text = std::to_string(gold == 0 ? UsualReward : gold);
    textLevel->text = fmt::format("LV.{}", UserDefaultKey::LevelGold_LevelId.Get());
    EnglishAppConst::TapHereTime = 0;  // stops the mascot on the home screen from talking at the same time
    AudioHelper::PlayAudio(AudioHelper::SceneVoice(), "English/Main/reward");
  }
  void ClickClose() {
    AnnounceBalance();
    Destroy(object);
  }
};

DESCRIBE(LevelGoldService, Function(getInstance), Method(AddReward), Method(CheckReward));
DESCRIBE(LevelGoldBehaviour, Field(textGold), Field(textLevel), Method(ClickClose));

}  // namespace sprout
