#pragma once
// A list that glides to rest with the nearest item in the middle. It lies on a scroll view whose content is a
// row, a column or a grid that already has its items.
#include "engine/ui/ScrollView.h"

namespace sprout {

enum class AutoCenterLayoutDirection { Horizontal, Vertical };
DESCRIBE_ENUM(AutoCenterLayoutDirection, Horizontal, Vertical);

class AutoCenterByDoTween : public Component, public PointerTarget {
 public:
  AutoCenterLayoutDirection Dir = AutoCenterLayoutDirection::Horizontal;
  float ToCenterTime = 0.5f;
  float CenterScale = 1, UnCenterScale = 0.9f;

  Object* CurCenterChildItem() const;  // none before the first drag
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
  float FindClosestChildPos(float currentPos);  // and makes that item the centred one

  Ref<ScrollView> _scrollView;
  Ref<Object> _content;
  std::vector<float> _childrenPos;  // the content's local position that centres each item
  int _curCenterChildIndex = -1;
};

}  // namespace sprout
