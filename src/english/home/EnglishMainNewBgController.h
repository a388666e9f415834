#pragma once
// The background of the English home screen, which changes with the lesson. A background is only loaded while
// it is visible.
#include "engine/core/Object.h"

namespace sprout {

class EnglishMainNewBgController : public Component {
 public:
  void ShowBGbyIndex(int tagIndex);
  void Awake() override { shown = AddBackground(curIndex); }

 private:
  DESCRIBED;
  Object* AddBackground(int index);

  float payTime = 0.5f;  // how long the change from one background to the next takes, in seconds
  int curIndex = 0;
  Ref<Object> shown;
};

}  // namespace sprout
