#pragma once
// Makes a scroll view snap to whole pages. It belongs on the scroll view's object. Each child of the content
// is a page as wide as the view, and a drag turns one page at most. Derived classes may choose the page
// differently.
#include "engine/ui/ScrollView.h"

namespace sprout {

class PageView : public Component, public PointerTarget {
 public:
  std::function<void(int)> OnPageChanged;
  // The speed of the animation that scrolls to a page. It takes 1 / `smooting` seconds and gets faster
  // towards its end.
  float smooting = 4;
  // Lets short drags turn the page: when a drag ends, its length is multiplied by 1 + sensitivity, and the
  // page that is nearest then is shown.
  float sensitivity = 0.5f;
  int currentPageIndex = 0;
  std::vector<float> posList;  // the scroll position of each page, from 0 to 1

  // Measures the pages; call it after adding, removing or resizing some.
  void BindingData() { MeasurePages(ChildCount() - 2); }
  virtual void pageTo(int index);  // shows a page at once, without animation
  // Returns the index of the element of `positions` that is nearest to `target`. If two are equally near, it
  // is the first one.
  static int Nearest(const std::vector<float>& positions, float target);

  void Update() override;
  void OnDisable() override { isDrag = false; }
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;

 protected:
  ScrollView* View() const { return object->Get<ScrollView>(); }
  float Position() const;
  void SetPosition(float position);
  int ChildCount() const;
  // Fills posList with the scroll positions of the pages: 0 for the first, then `between` positions that are
  // one view apart, then 1 for the last.
  void MeasurePages(int between);
  void GlideTo(float position);
  // Makes a page the current one, and raises OnPageChanged if it was another one before.
  void SetCurrent(int index);

  virtual bool LogsPages() const { return true; }

  bool isUpright = false;  // true if the pages scroll vertically
  bool isDrag = false, stopMove = true;
  float targethorizontal = 0, startTime = 0, startDragHorizontal = 0;
};

}  // namespace sprout
