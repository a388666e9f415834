#pragma once
// A list that glides to the nearest item after a drag, so that this is centred. It belongs on a scroll view
// whose content is a row, a column or a grid that already contains its items.
#include "engine/ui/ScrollView.h"

namespace sprout {

enum class AutoCenterLayoutDirection { Horizontal, Vertical };
DESCRIBE_ENUM(AutoCenterLayoutDirection, Horizontal, Vertical);

class AutoCenterByDoTween : public Component, public PointerTarget {
 public:
  AutoCenterLayoutDirection Dir = AutoCenterLayoutDirection::Horizontal;
  float ToCenterTime = 0.5f;
  float CenterScale = 1, UnCenterScale = 0.9f;

  Object* CurCenterChildItem() const;  // the centred item; null before the first drag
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
  float FindClosestChildPos(float currentPos);  // also makes that item the current one

  Ref<ScrollView> _scrollView;
  Ref<Object> _content;
  std::vector<float> _childrenPos;  // for each item, the content's local position that centres it
  int _curCenterChildIndex = -1;
};

}  // namespace sprout
