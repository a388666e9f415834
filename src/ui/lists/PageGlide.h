#pragma once
// What page views share: where their pages lie, and the glide that covers a growing share
// of the remaining way in each frame.
#include "engine/ui/ScrollView.h"

namespace sprout {

class PageGlide : public Component, public PointerTarget {
 public:
  std::function<void(int)> OnPageChanged;
  float smooting = 4;  // a glide lasts 1 / smooting seconds
  int currentPageIndex = 0;
  std::vector<float> posList;  // each page's place, from 0 to 1

  void Update() override;
  void OnDisable() override { isDrag = false; }
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;

 protected:
  ScrollView* View() const { return object->Get<ScrollView>(); }
  float Position() const;
  int ChildCount() const;
  void MeasurePages(int between);  // 0, so many places one view apart, and 1
  void GlideTo(float position);
  void SetCurrent(int index);  // tells of a change

  bool isUpright = false;  // it moves up and down
  bool isDrag = false, stopMove = true;
  float targethorizontal = 0, startTime = 0, startDragHorizontal = 0;
};

}  // namespace sprout
