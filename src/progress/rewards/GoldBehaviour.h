#pragma once
// A piggy bank that gives the child a coin, which flies to the balance. The screen that uses it creates the
// template "Prefabs/Gold/CanvasGold", sets the kind of award and calls ShowGoldPig in the same frame.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "progress/rewards/GoldService.h"

namespace sprout {

class GoldBehaviour : public Component {
 public:
  AddGoldType AddType = AddGoldType::Game;
  int LevelId = 0;
  bool CanRewardGold = true;  // if false, the pig only greets and gives no coin
  bool AutoHideGold = false;  // removes the pig and the balance at the end
  bool ShowMask = false;
  Action actionComplete;

  // Books the coins, once. Screens that save progress before the pig appears call it themselves.
  void Book();
  void ShowGoldPig();

 private:
  DESCRIBED;
  // The steps of the animation, in this order.
  Task HandleGoldPig();
  void AddGold();
  Task RequestCallback(int amount);
  void HandleGoldNum();
  void TweenOncomplete(std::string param);
  void HandleAddEffect();
  Task AddComplete();
  void Copmplete();

  int Amount() const;

  int gold = 0;  // number of coins to give
  Ref<Object> panelMask;
  Ref<Armature> goldPig, balanceAnim, AddEffect, goldNum;
  Ref<Text> textGold;
  Ref<AudioSource> audioEffect, audioDub;
};

}  // namespace sprout
