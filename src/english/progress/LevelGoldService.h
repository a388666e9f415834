#pragma once
// The coins for reaching an English lesson. They are noted when the lesson before it is studied, and claimed
// from the server when the home opens.
#include <vector>

#include "engine/core/Object.h"
#include "platform/PreferenceKey.h"
#include "platform/Singleton.h"

namespace sprout {

class LevelGoldService : public Singleton<LevelGoldService>, public Entity {
 public:
  static constexpr PreferenceKey<std::string> RewardKey{{"UserDefault_Reward"}};  // "2,3,4"

  LevelGoldService();
  static void LeaveLearner();  // at a logout: what waits is there again at the next login

  void AddReward(int levelId);
  void CheckReward();  // claims all that wait, one after the other; from lesson 4 on the home shows it

 private:
  void ClaimNext();
  void ShowMsg();

  std::vector<int> rewardLevel, failList;
  size_t rewardIndex = 0;
  int totalGold = 0, rewardGold = 0;  // the largest balance, and what has come
  int reached = 0;                    // the highest lesson that was paid for
  bool isClaiming = false;
};

}  // namespace sprout
