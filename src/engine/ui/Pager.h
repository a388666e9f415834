#pragma once
// Makes a scroll view stop at whole pages, each as large as its window, one page for each swipe. They lie
// side by side or, when the view moves up and down only, below each other. Dots can show where it is.
#include "engine/ui/ScrollView.h"

namespace sprout {

class Pager : public Component, public PointerTarget {
 public:
  float seconds = 0.3f;  // for gliding to a page
  Ref<Object> dots;      // its first child is the template of the dots
  Asset<Picture> dotOn, dotOff;
  Event<int> changed;  // another page has come to rest, or was chosen

  int Page() const { return page; }
  int PageCount() const;
  void GoTo(int page);    // gliding
  void JumpTo(int page);  // at once

  void Start() override { ShowDots(); }
  void LateUpdate() override;
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;

 protected:
  ScrollView* View() const { return object->Get<ScrollView>(); }
  float Place(int page) const;  // normalised, on the way on which the pages lie
  float Position() const;       // the same, of the view
  void Choose(int page, float glide);

 private:
  bool IsUpright() const { return View() && View()->vertical && !View()->horizontal; }
  float Along(Vec2 way) const { return IsUpright() ? way.y : way.x; }
  void ShowDots();
  int page = 0, pageAtPress = 0, shownPages = -1, shownPage = -1;
  float from = 0;
};

}  // namespace sprout
