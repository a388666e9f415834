#pragma once
// Gives coins for reaching a new English lesson. A reward is stored when the previous lesson is finished,
// and claimed from the server when the English home opens.
#include <vector>

#include "engine/core/Object.h"
#include "platform/PreferenceKey.h"
#include "platform/Singleton.h"

namespace sprout {

class LevelGoldService : public Singleton<LevelGoldService>, public Entity {
 public:
  // the lessons with an unclaimed reward, such as "2,3,4"
  static constexpr PreferenceKey<std::string> RewardKey{{"UserDefault_Reward"}};

  LevelGoldService();
  // called at a logout; the learner's unclaimed rewards return with the next login
  static void LeaveLearner();

  void AddReward(int levelId);
  void CheckReward();  // claims all stored rewards one after another; from lesson 4 on, the home shows them

 private:
  void ClaimNext();
  void ShowMsg();

  std::vector<int> rewardLevel, failList;
  size_t rewardIndex = 0;
  // the highest balance that the server has reported, and the coins claimed so far
  int totalGold = 0, rewardGold = 0;
  int reached = 0;  // the highest lesson whose reward was paid
  bool isClaiming = false;
};

}  // namespace sprout
