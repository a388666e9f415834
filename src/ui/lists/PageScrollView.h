#pragma once
// Makes the scroll view of a home come to rest on whole pages, one for each swipe. It sits beside the scroll
// view. Each child of the content is a page, however wide it is.
#include "engine/ui/ScrollView.h"

namespace sprout {

class PageScrollView : public Component, public PointerTarget {
 public:
  enum class ScrolType { HorizontalType, VerticalType };

  ScrolType scroltype = ScrolType::HorizontalType;
  float movetime = 0.3f;  // how much of a move passes in a second
  float offset = 0.03f;   // the part of the whole way that is enough to turn a page
  int currentindex = 0;
  bool isAutoScrol = false;         // pages turn by themselves
  float AutoTime = 2;               // seconds between two of them
  std::function<void(int)> action;  // a swipe has turned to that page
  Event<> moved;                    // the pages stand elsewhere now

  void Init();  // once the content has its pages
  void SetPagechangeListener(std::function<void(int)> listener) { action = std::move(listener); }
  void scrollToPage(int page);    // gliding
  void SetCurrentPage(int page);  // at once
  void SetDragging(bool on);

  void Update() override;
  void OnDisable() override { isDraging = false; }
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;

 protected:
  bool tellsAll = false;  // the action hears of every move, and swipes beyond the last page are heard
  const char* speaker = "AudioDub";  // the object that plays the sound of a swipe

 private:
  bool Has(int page) const;
  float Position() const;
  void SetPosition(float to);

  Ref<ScrollView> rect;
  std::vector<float> pages;  // their places, from 0 to 1
  bool ismoving = false, isDraging = false;
  float timer = 0, startmovepos = 0, autotimer = 0;
  Vec2 startPos;
};
DESCRIBE_ENUM(PageScrollView::ScrolType, HorizontalType, VerticalType);

// Places from 0 to 1 as a scroll view counts them: the first page lies at the left, or at the top.
std::vector<float> PagePositions(int count, PageScrollView::ScrolType type);

// Where a drag ends: when it was longer than the offset at the neighbouring page, else at the nearest one.
struct PageChoice {
  int page;
  bool swiped;
};
PageChoice ChoosePage(const std::vector<float>& pages, int current, float dragged, float position,
                      float offset);

}  // namespace sprout
