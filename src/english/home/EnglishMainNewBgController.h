#pragma once
// The scenery behind the English home, which changes with the lesson. Only what is seen is loaded.
#include "engine/core/Object.h"

namespace sprout {

class EnglishMainNewBgController : public Component {
 public:
  void ShowBGbyIndex(int tagIndex);
  void Awake() override { shown = AddBackground(curIndex); }

 private:
  DESCRIBED;
  Object* AddBackground(int index);

  float payTime = 0.5f;  // seconds of a cross-fade
  int curIndex = 0;
  Ref<Object> shown;
};

}  // namespace sprout
