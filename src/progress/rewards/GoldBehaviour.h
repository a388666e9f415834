#pragma once
// A piggy bank that gives the child a coin, which flies to the number of all coins that the child owns. To
// show it, a screen creates the template "Prefabs/Gold/CanvasGold", sets the kind of award and calls
// ShowGoldPig in the same frame.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "progress/rewards/GoldService.h"

namespace sprout {

class GoldBehaviour : public Component {
 public:
  AddGoldType AddType = AddGoldType::Game;
  int LevelId = 0;
  bool CanRewardGold = true;  // whether the child gets a coin; otherwise the piggy bank only greets
  bool AutoHideGold = false;  // whether the piggy bank and the display of the coins disappear at the end
  bool ShowMask = false;
  Action actionComplete;

  // Adds the coins to the child's account. Later calls do nothing. Screens that save the child's progress
  // before the piggy bank appears call this function themselves.
  void Book();
  void ShowGoldPig();

 private:
  DESCRIBED;
  // The following functions are the steps of the animation, in this order.
  Task HandleGoldPig();
  void AddGold();
  Task RequestCallback(int amount);
  void HandleGoldNum();
  void TweenOncomplete(std::string param);
  void HandleAddEffect();
  Task AddComplete();
  void Copmplete();

  int Amount() const;

  int gold = 0;  // number of coins that the child gets
  Ref<Object> panelMask;
  Ref<Armature> goldPig, balanceAnim, AddEffect, goldNum;
  Ref<Text> textGold;
  Ref<AudioSource> audioEffect, audioDub;
};

}  // namespace sprout
