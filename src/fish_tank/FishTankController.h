#pragma once
// The fish tank on menu screens, with the learner's coins beside it. When it appears, newly earned coins are
// sent to the server, and the number grows once the server has counted them. A tap opens the tank.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"

namespace sprout {

class FishTankController : public Component {
 public:
  void ClickFishTank();
  void UpdateGld();           // collects newly earned coins
  void UpdateGoldToClound();  // sends the coins that the server hasn't counted yet
  // shows how many coins were added, then the balance `goldNum`
  static Task StartGoldAnimator(Ref<FishTankController> tank, int goldNum);
  void engineMakeToast(int code, const std::string& msg);

  bool IsFishTankShow = true;  // parents can hide the tank
  bool isWaitIng = false;      // waiting for the server to answer with the balance
  float countDownTime = 0;     // seconds of waiting so far
  int goldNumTemp = 0;         // coins that were sent to the server and aren't confirmed yet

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
