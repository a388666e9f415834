#pragma once
// Makes the scroll view of a home snap to pages, one for each swipe. It belongs on the scroll view's object.
// Each child of the content is a page, whatever its width.
#include "engine/ui/ScrollView.h"

namespace sprout {

class PageScrollView : public Component, public PointerTarget {
 public:
  enum class ScrolType { HorizontalType, VerticalType };

  ScrolType scroltype = ScrolType::HorizontalType;
  float movetime = 0.3f;  // the speed of page changes: the share of the way covered in a second
  float offset = 0.03f;   // the length of a drag that turns the page, as a share of the whole content
  int currentindex = 0;
  bool isAutoScrol = false;         // turns the pages automatically
  float AutoTime = 2;               // the seconds between automatic page changes
  std::function<void(int)> action;  // called with the new page after a swipe
  Event<> moved;                    // raised when the pages have moved

  void Init();  // finds the pages; call it once the content contains them
  void SetPagechangeListener(std::function<void(int)> listener) { action = std::move(listener); }
  void scrollToPage(int page);    // glides to the page
  void SetCurrentPage(int page);  // jumps to the page
  void SetDragging(bool on);

  void Update() override;
  void OnDisable() override { isDraging = false; }
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;

 protected:
  // If true, `action` is called for every page change, and swipes beyond the last page play a sound, too.
  bool tellsAll = false;
  const char* speaker = "AudioDub";  // the name of the object that plays the sound of a swipe

 private:
  bool Has(int page) const;
  float Position() const;
  void SetPosition(float to);

  Ref<ScrollView> rect;
  std::vector<float> pages;  // the scroll positions of the pages, from 0 to 1
  bool ismoving = false, isDraging = false;
  float timer = 0, startmovepos = 0, autotimer = 0;
  Vec2 startPos;
};
DESCRIBE_ENUM(PageScrollView::ScrolType, HorizontalType, VerticalType);

// The scroll positions of the pages, from 0 to 1. The first page is at the left or at the top.
std::vector<float> PagePositions(int count, PageScrollView::ScrolType type);

// The page after a drag: the next or previous one if the drag was longer than `offset`, otherwise the
// nearest.
struct PageChoice {
  int page;
  bool swiped;
};
PageChoice ChoosePage(const std::vector<float>& pages, int current, float dragged, float position,
                      float offset);

}  // namespace sprout
