#pragma once
// Makes the home screen's scroll view stop at whole pages, one for each swipe. It sits beside the ScrollView;
// the pages are the children of the object "Content".
#include <functional>
#include <vector>

#include "engine/ui/ScrollView.h"

namespace sprout {

class MainPageScrollView : public Component, public PointerTarget {
 public:
  enum class ScrolType { HorizontalType, VerticalType };

  void Init();
  void scrollToPage(int page);    // gliding
  void SetCurrentPage(int page);  // at once
  void SetPagechangeListener(std::function<void(int)> listener) { action = std::move(listener); }
  void SetDragging(bool on);
  int PageCount() const { return static_cast<int>(pages.size()); }

  ScrolType scroltype = ScrolType::HorizontalType;
  float movetime = 0.3f;  // of the way to a page in one second
  Event<> moved;          // the pages stand elsewhere now

  void Update() override;
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;

 private:
  float Position() const;
  void SetPosition(float to);

  std::function<void(int)> action;
  Ref<ScrollView> rect;
  std::vector<float> pages;  // their positions
  int currentindex = 0;
  bool ismoving = false;
  float timer = 0, startmovepos = 0;
  Vec2 startPos;
};
DESCRIBE_ENUM(MainPageScrollView::ScrolType, HorizontalType, VerticalType);

// Positions from 0 to 1 as a scroll view counts them: the first page lies at the left, or at the top.
std::vector<float> PagePositions(int count, MainPageScrollView::ScrolType type);

// Where a drag ends: by more than a nudge at the neighbouring page, else at the nearest one.
struct PageChoice {
  int page;
  bool swiped;
};
PageChoice ChoosePage(const std::vector<float>& pages, int current, float dragged, float position);

}  // namespace sprout
