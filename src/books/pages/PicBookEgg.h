#pragma once
// The egg at the end of a page book, which opens at a tap or by itself, and small eggs that fly to a counter.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/Clip.h"

namespace sprout {

class PicBookEgg : public Component {
 public:
  void Start() override { InitEgg(); }
  void ShowEndEgg();
  void OnClick();
  Action collectOver;  // the egg is open and gone

  // A flight. There are five; further ones do nothing.
  void Appear();
  void DoMove(Action action);
  bool isPlay = false;  // pages wait meanwhile

  Ref<Object> huiben_egg_right, huiben_egg_random, huiben_egg_end, huiben_egg_light, huiben_panel;
  Asset<Clip> collect_over_mp3;
  int index = 0;  // finished flights

 private:
  void InitEgg();

  Timer opening;
  bool isOpened = false;
};

}  // namespace sprout
