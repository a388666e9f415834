#include "english/progress/LevelGoldService.h"

#include <fmt/ranges.h>

#include "engine/core/Bus.h"
#include "engine/core/Words.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "progress/rewards/GoldService.h"

namespace sprout {
namespace {

constexpr int CelebratedLevel = 4, UsualReward = 100;

void AnnounceBalance() {
  const int balance = UserDefaultKey::LevelGold_TotalGold.Get();
  if (balance <= 0) return;
  Bus::Send(MsgConst::UpdateGold, balance);
  UserDefaultKey::LevelGold_TotalGold.Set(0);
}

}  // namespace

void LevelGoldService::AddReward(int levelId) {
  const std::string pending = RewardKey.Get(), level = std::to_string(levelId);
  if (std::ranges::count(Split(pending, ','), level) > 0) return;
  RewardKey.Set(pending.empty() ? level : pending + "," + level);
}

void LevelGoldService::CheckReward() {
  const std::string pending = RewardKey.Get();
  if (pending.empty() || isClaiming) return;
  isClaiming = true;
  rewardIndex = 0;
  for (std::string_view piece : Split(pending, ','))
    if (const int level = DataConverter::ToInt(std::string(piece)); level > 0) rewardLevel.push_back(level);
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
                       self->rewardGold = num;
                     }
                     self->ClaimNext();
                   });
}

void LevelGoldService::ShowMsg() {
  isClaiming = false;
  UserDefaultKey::LevelGold_LevelId.Set(CelebratedLevel);
  UserDefaultKey::LevelGold_TotalGold.Set(totalGold);
  UserDefaultKey::LevelGold_Gold.Set(rewardGold);
  if (std::ranges::count(rewardLevel, CelebratedLevel) == 0) return AnnounceBalance();
  Create("LevelGold")->SetName("LevelGold");
  RewardKey.Set(fmt::to_string(fmt::join(failList, ",")));
}

// The popup.
class LevelGoldBehaviour : public Component {
 public:
  Ref<Text> textGold, textLevel;

  void Start() override {
    const int gold = UserDefaultKey::LevelGold_Gold.Get();
    textGold->text = std::to_string(gold == 0 ? UsualReward : gold);
    textLevel->text = fmt::format("LV.{}", UserDefaultKey::LevelGold_LevelId.Get());
  }
  void ClickClose() {
    AnnounceBalance();
    Destroy(object);
  }
};

DESCRIBE(LevelGoldService, Function(getInstance), Method(AddReward), Method(CheckReward));
DESCRIBE(LevelGoldBehaviour, Field(textGold), Field(textLevel), Method(ClickClose));

}  // namespace sprout
