#pragma once
// A question with several right answers. A tap selects a picture, and another tap deselects it.
#include "engine/draw/SpriteView.h"

namespace sprout::MathTest {

class MultiSelect : public Component {
 public:
  Ref<SpriteView> source;  // the highlight; it is drawn in front of selected pictures and behind all others

  void OnSelect(Object* o);
  void CleanSelect();
  void Submit(const std::function<void(bool)>& sender);

 private:
  std::map<std::string, bool> select;
  std::map<std::string, Ref<SpriteView>> pools;  // the highlight of each picture, by the picture's name
};

}  // namespace sprout::MathTest
