#pragma once
// Components that the quiz game doesn't need, but that scenes in quiz packages can contain.
#include "engine/ui/Slider.h"

namespace sprout::MathTest {

// A row or column of copies of `item`. The position of the scroll bar is shown by `handle`.
class ListView : public Component {
 public:
  Ref<Object> handle, viewport, content, item;
  Ref<Slider> scrollbar;
  bool horizontal = false, vertical = false;
  float width = 100, height = 100, spacing = 0;  // width and height of an item, and the gap between items
  float MaxY = 0, MaxX = 0;                      // how far `handle` can move down and to the right

  // Fills the list with `count` copies of `item`. If `_spacing` is −1, the gap between them stays as it is.
  void InitData(int count, int _spacing) { InitData(item, count, _spacing); }
  void InitData(Object* pattern, int count, int _spacing);
  void Dispose();
  void Start() override;
  void Update() override;

 private:
  Vec2 Along(Vec2 way) const { return {horizontal ? way.x : 0, vertical ? way.y : 0}; }
};

class CheckStatus : public Component {
 public:
  bool inject = true;
  Ref<Object> panel;
  std::map<int, Vec3> pos;
  void Course1(std::string m) { LogInfo("course1~{}", m); }
  void InitPosition() { pos.clear(); }
};

}  // namespace sprout::MathTest
