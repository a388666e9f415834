#pragma once
// The egg at the end of a page book, which opens when it is tapped or after a moment. Also small eggs that
// fly to a counter during the book.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/Clip.h"

namespace sprout {

class PicBookEgg : public Component {
 public:
  void Start() override { InitEgg(); }
  void ShowEndEgg();
  void OnClick();
  Action collectOver;  // runs when the egg has opened and disappeared

  // Appear shows a small egg, DoMove lets it fly to the counter. There are five; further calls do nothing.
  void Appear();
  void DoMove(Action action);
  bool isPlay = false;  // an egg is flying; pages can't be turned meanwhile

  Ref<Object> huiben_egg_right, huiben_egg_random, huiben_egg_end, huiben_egg_light, huiben_panel;
  Asset<Clip> collect_over_mp3;
  int index = 0;  // number of small eggs that have reached the counter

 private:
  void InitEgg();

  Timer opening;
  bool isOpened = false;
};

}  // namespace sprout
