#pragma once
// A scrollable list in which the nearest item glides to the centre after a drag. The component belongs on a
// scroll view. The content of the scroll view must be a row, a column or a grid, and its items must exist
// from the start.
#include "engine/ui/ScrollView.h"

namespace sprout {

enum class AutoCenterLayoutDirection { Horizontal, Vertical };
DESCRIBE_ENUM(AutoCenterLayoutDirection, Horizontal, Vertical);

class AutoCenterByDoTween : public Component, public PointerTarget {
 public:
  AutoCenterLayoutDirection Dir = AutoCenterLayoutDirection::Horizontal;
  float ToCenterTime = 0.5f;
  float CenterScale = 1, UnCenterScale = 0.9f;

  Object* CurCenterChildItem() const;  // returns the item in the centre; null before the first drag
  void SetCellScale();

  void Awake() override;
  void Start() override { SetCellScale(); }
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;
  void OnDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;

 private:
  bool IsUpright() const { return Dir == AutoCenterLayoutDirection::Vertical; }
  float Along(Vec2 way) const { return IsUpright() ? way.y : way.x; }
  void Measure();
  // Returns the content's position that centres the item nearest to `currentPos`; this item becomes the
  // current one.
  float FindClosestChildPos(float currentPos);

  Ref<ScrollView> _scrollView;
  Ref<Object> _content;
  // For each item, the local position of the content at which the item is in the centre.
  std::vector<float> _childrenPos;
  int _curCenterChildIndex = -1;
};

}  // namespace sprout
