#pragma once
// The coins for reaching an English lesson. They are noted when the lesson before it is studied, and claimed
// from the server when a level script asks for it.
#include <vector>

#include "engine/core/Object.h"
#include "platform/PreferenceKey.h"
#include "platform/Singleton.h"

namespace sprout {

class LevelGoldService : public Singleton<LevelGoldService>, public Entity {
 public:
  static constexpr PreferenceKey<std::string> RewardKey{{"UserDefault_Reward"}};  // "2,3,4"

  void AddReward(int levelId);
  void CheckReward();  // claims all that wait, one after the other; that of lesson 4 is shown

 private:
  void ClaimNext();
  void ShowMsg();

  std::vector<int> rewardLevel, failList;
  size_t rewardIndex = 0;
  int totalGold = 0, rewardGold = 0;  // the largest balance, and the latest amount
  bool isClaiming = false;
};

}  // namespace sprout
