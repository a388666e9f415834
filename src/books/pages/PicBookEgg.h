#pragma once
// The eggs in a picture book. Five small eggs appear during the book and fly to a counter. A big egg at the
// end opens when it is tapped, or by itself after a moment.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/Clip.h"

namespace sprout {

class PicBookEgg : public Component {
 public:
  void Start() override { InitEgg(); }
  void ShowEndEgg();
  void OnClick();
  // Called when the big egg has opened and disappeared.
  Action collectOver;

  // Appear shows a small egg, and DoMove lets it fly to the counter. After the fifth egg, both do nothing.
  void Appear();
  void DoMove(Action action);
  // True while a small egg is flying; the child can't turn pages then.
  bool isPlay = false;

  Ref<Object> huiben_egg_right, huiben_egg_random, huiben_egg_end, huiben_egg_light, huiben_panel;
  Asset<Clip> collect_over_mp3;
  int index = 0;  // the number of small eggs that have reached the counter

 private:
  void InitEgg();

  Timer opening;
  bool isOpened = false;
};

}  // namespace sprout
