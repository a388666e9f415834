#pragma once
// Lists that stop at whole pages, as screens and level scripts know them.
#include "engine/ui/Image.h"
#include "ui/lists/PageGlide.h"

namespace sprout {

// Each child of the content is a page as wide as the view; a drag turns one of them at most.
class PageView : public PageGlide {
 public:
  float sensitivity = 0.5f;  // how far a swipe is thought to go on: 1 doubles it

  void BindingData() { MeasurePages(ChildCount() - 2); }  // after the pages were made or changed
  void pageTo(int index);                                 // at once
  void OnEndDrag(const PointerEvent& event) override;

 protected:
  virtual bool LogsPages() const { return true; }
};

// The row of dots below: one for each page.
class PageControl : public Component {
 public:
  void BindingPage(int totalPage);
  void pageChanged(int index);
  Asset<Picture> spritePageOn, spritePageOff;

 protected:
  virtual float Gap(float /*width*/) const { return 8; }
  virtual bool HasOwnSizes() const { return false; }  // each dot is as large as its picture

 private:
  std::vector<Ref<Image>> imgItemList;
};

// Moves a list until an item is in the middle, as far as its ends allow.
class ScrollViewNevigation : public Component {
 public:
  void Nevigate(Object* item, float time);
};

}  // namespace sprout
