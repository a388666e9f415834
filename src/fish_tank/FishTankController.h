#pragma once
// The fish tank on home screens, with the learner's coins beside it. When a home screen opens, newly earned
// coins are sent to the server. Once the server has confirmed them, the number of coins grows. A tap opens
// the fish tank.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"

namespace sprout {

class FishTankController : public Component {
 public:
  void ClickFishTank();
  void UpdateGld();  // collects the coins that the child has earned in the sub-apps
  // Sends the coins that the server hasn't confirmed yet.
  void UpdateGoldToClound();
  // Shows how many coins were added, and then `goldNum`, the number of all coins.
  static Task StartGoldAnimator(Ref<FishTankController> tank, int goldNum);
  void engineMakeToast(int code, const std::string& msg);

  bool IsFishTankShow = true;  // false if the parents have hidden the fish tank in the settings
  bool isWaitIng = false;      // true while the server hasn't answered with the number of coins
  float countDownTime = 0;     // for how many seconds the server hasn't answered
  int goldNumTemp = 0;         // the coins that were sent but that the server hasn't confirmed yet

  void Awake() override;
  void Start() override;
  void FixedUpdate() override;

 private:
  DESCRIBED;
  void OnAnswer(int balance, const std::string& msg);
  Ref<AudioSource> audioDub;
  Ref<Text> textGold, textGoldMove, textClick;
  Ref<Armature> fishTank;
};

}  // namespace sprout
