#pragma once
// Gives coins for reaching a new English lesson. The reward is stored when the child finishes the lesson
// before, and fetched from the server when the English home screen opens.
#include <vector>

#include "engine/core/Object.h"
#include "platform/PreferenceKey.h"
#include "platform/Singleton.h"

namespace sprout {

class LevelGoldService : public Singleton<LevelGoldService>, public Entity {
 public:
  // the numbers of the lessons whose rewards weren't claimed yet, such as "2,3,4"
  static constexpr PreferenceKey<std::string> RewardKey{{"UserDefault_Reward"}};

  LevelGoldService();
  // called at a logout; keeps the learner's unclaimed rewards until the next login
  static void LeaveLearner();

  void AddReward(int levelId);
  // Claims all stored rewards from the server, one after another. The home screen shows them from lesson 4
  // on.
  void CheckReward();

 private:
  void ClaimNext();
  void ShowMsg();

  std::vector<int> rewardLevel, failList;
  size_t rewardIndex = 0;
  // `totalGold` is the highest number of coins that the server has reported for the learner, `rewardGold` the
  // coins claimed now
  int totalGold = 0, rewardGold = 0;
  int reached = 0;  // the highest lesson whose reward the server has paid
  bool isClaiming = false;
};

}  // namespace sprout
