#pragma once
// The fish tank on menus, with the learner's coins beside it. When it appears, coins that were earned
// meanwhile go to the server; the number grows once they are counted there. A tap opens the tank.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"

namespace sprout {

class FishTankController : public Component {
 public:
  void ClickFishTank();
  void UpdateGld();           // takes in new coins
  void UpdateGoldToClound();  // sends what the server has not counted yet
  static Task StartGoldAnimator(Ref<FishTankController> tank, int goldNum);  // up to this balance
  void engineMakeToast(int code, const std::string& msg);

  bool IsFishTankShow = true;  // the parents' choice
  bool isWaitIng = false;      // for the server
  float countDownTime = 0;     // seconds since then
  int goldNumTemp = 0;         // coins that are being counted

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
