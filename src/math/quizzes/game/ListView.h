#pragma once
// Components that scenes of test packages can contain but the game doesn't need.
#include "engine/ui/Slider.h"

namespace sprout::MathTest {

// A row or column of copies of one item, with a handle that follows a scroll bar.
class ListView : public Component {
 public:
  Ref<Object> handle, viewport, content, item;
  Ref<Slider> scrollbar;
  bool horizontal = false, vertical = false;
  float width = 100, height = 100, spacing = 0;  // size of an item, and the gap between items
  float MaxY = 0, MaxX = 0;                      // the distance that the handle can move

  void InitData(int count, int _spacing) { InitData(item, count, _spacing); }  // −1 keeps the present spacing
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
