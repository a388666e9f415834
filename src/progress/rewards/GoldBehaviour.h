#pragma once
// A piggy bank gives the child a coin, which flies to the balance. The opening screen makes it from the
// template "Prefabs/Gold/CanvasGold", sets what it is for and calls ShowGoldPig in the same frame.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "progress/rewards/GoldService.h"

namespace sprout {

class GoldBehaviour : public Component {
 public:
  AddGoldType AddType = AddGoldType::Game;
  int LevelId = 0;
  bool CanRewardGold = true;  // without an award the pig only says hello
  bool AutoHideGold = false;  // it leaves at the end, and the balance with it
  bool ShowMask = false;
  Action actionComplete;

  void Book();  // only once; for a screen that records its progress some time before the pig comes
  void ShowGoldPig();

 private:
  DESCRIBED;
  // The steps, in their order.
  Task HandleGoldPig();
  void AddGold();
  Task RequestCallback(int amount);
  void HandleGoldNum();
  void TweenOncomplete(std::string param);
  void HandleAddEffect();
  Task AddComplete();
  void Copmplete();

  int Amount() const;

  int gold = 0;  // that is given
  Ref<Object> panelMask;
  Ref<Armature> goldPig, balanceAnim, AddEffect, goldNum;
  Ref<Text> textGold;
  Ref<AudioSource> audioEffect, audioDub;
};

}  // namespace sprout
