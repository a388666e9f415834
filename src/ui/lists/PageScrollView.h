#pragma once
// Makes the scroll view of a home screen snap to pages. Each swipe turns one page. The component belongs on
// the object of the scroll view. Each child of the scroll view's content counts as one page.
#include "engine/ui/ScrollView.h"

namespace sprout {

class PageScrollView : public Component, public PointerTarget {
 public:
  enum class ScrolType { HorizontalType, VerticalType };

  ScrolType scroltype = ScrolType::HorizontalType;
  // The speed of page changes, as the share of the distance between two pages that is covered in a second.
  float movetime = 0.3f;
  // The length of a drag that is needed to turn the page, as a share of the whole content.
  float offset = 0.03f;
  int currentindex = 0;
  bool isAutoScrol = false;         // if true, the pages are turned automatically
  float AutoTime = 2;               // the seconds between automatic page changes
  std::function<void(int)> action;  // called with the new page number after a swipe
  Event<> moved;                    // raised each time the scroll view has moved

  void Init();  // finds the pages; call it when the scroll view's content contains all of them
  void SetPagechangeListener(std::function<void(int)> listener) { action = std::move(listener); }
  void scrollToPage(int page);    // scrolls smoothly to the page
  void SetCurrentPage(int page);  // shows the page at once, without scrolling
  void SetDragging(bool on);

  void Update() override;
  void OnDisable() override { isDraging = false; }
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;

 protected:
  // If true, `action` is called for every page change, not only after swipes. Swipes beyond the first or last
  // page also play a sound then.
  bool tellsAll = false;
  const char* speaker = "AudioDub";  // the name of the object whose audio source plays the sound of a swipe

 private:
  bool Has(int page) const;
  float Position() const;
  void SetPosition(float to);

  Ref<ScrollView> rect;
  std::vector<float> pages;  // the scroll position of each page, from 0 to 1
  bool ismoving = false, isDraging = false;
  float timer = 0, startmovepos = 0, autotimer = 0;
  Vec2 startPos;
};
DESCRIBE_ENUM(PageScrollView::ScrolType, HorizontalType, VerticalType);

// Returns the scroll position of each page, from 0 to 1. The first page is at the left or at the top.
std::vector<float> PagePositions(int count, PageScrollView::ScrolType type);

// The page that is shown after a drag. If the drag was longer than `offset`, it is the next or the previous
// page, otherwise the nearest one.
struct PageChoice {
  int page;
  bool swiped;
};
PageChoice ChoosePage(const std::vector<float>& pages, int current, float dragged, float position,
                      float offset);

}  // namespace sprout
