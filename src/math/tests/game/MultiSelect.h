#pragma once
// A question that asks for all fitting pictures. A touch selects one, the next lets it go.
#include "engine/draw/SpriteView.h"

namespace sprout::MathTest {

class MultiSelect : public Component {
 public:
  Ref<SpriteView> source;  // the highlight; it lies before a selected picture and behind the others

  void OnSelect(Object* o);
  void CleanSelect();
  void Submit(const std::function<void(bool)>& sender);

 private:
  std::map<std::string, bool> select;
  std::map<std::string, Ref<SpriteView>> pools;  // highlights, by the name of their picture
};

}  // namespace sprout::MathTest
