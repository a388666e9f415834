#pragma once
// Makes a scroll view come to rest on whole pages. It sits beside the scroll view. Each child of the content
// is a page as wide as the view, and a drag turns one of them at most; other kinds choose their page
// themselves.
#include "engine/ui/ScrollView.h"

namespace sprout {

class PageView : public Component, public PointerTarget {
 public:
  std::function<void(int)> OnPageChanged;
  float smooting = 4;  // a glide lasts 1 / smooting seconds and covers a growing share of the remaining way
  float sensitivity = 0.5f;  // how far a drag is thought to go on: 1 doubles it
  int currentPageIndex = 0;
  std::vector<float> posList;  // each page's place, from 0 to 1

  void BindingData() { MeasurePages(ChildCount() - 2); }  // after the pages were made or changed
  virtual void pageTo(int index);                         // at once
  static int Nearest(const std::vector<float>& positions, float target);  // of two, the first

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
  void MeasurePages(int between);  // 0, so many places one view apart, and 1
  void GlideTo(float position);
  void SetCurrent(int index);  // tells of a change

  virtual bool LogsPages() const { return true; }

  bool isUpright = false;  // it moves up and down
  bool isDrag = false, stopMove = true;
  float targethorizontal = 0, startTime = 0, startDragHorizontal = 0;
};

}  // namespace sprout
