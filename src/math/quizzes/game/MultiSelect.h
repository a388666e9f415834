#pragma once
// A quiz question with several right answers. A tap selects a picture, another tap deselects it.
#include "engine/draw/SpriteView.h"

namespace sprout::MathTest {

class MultiSelect : public Component {
 public:
  // The frame that marks a selected picture; each picture gets a copy.
  Ref<SpriteView> source;

  void OnSelect(Object* o);
  void CleanSelect();
  void Submit(const std::function<void(bool)>& sender);

 private:
  std::map<std::string, bool> select;
  // The frame of each picture that was tapped, by the picture's name.
  std::map<std::string, Ref<SpriteView>> pools;
};

}  // namespace sprout::MathTest
