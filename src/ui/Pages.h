#pragma once
// Components for paged lists: a row of dots that shows the current page, and scrolling to an item.
#include "engine/ui/Image.h"
#include "engine/ui/PageView.h"

namespace sprout {

// The row of dots that shows the current page.
class PageControl : public Component {
 public:
  void BindingPage(int totalPage);
  void pageChanged(int index);
  Asset<Picture> spritePageOn, spritePageOff;

 protected:
  virtual float Gap(float /*width*/) const { return 8; }
  // True if each dot has the size of its picture; otherwise all dots have the same size.
  virtual bool HasOwnSizes() const { return false; }

 private:
  std::vector<Ref<Image>> imgItemList;
};

// Scrolls a list until an item is in the centre, or as close to it as the ends of the list allow.
class ScrollViewNevigation : public Component {
 public:
  void Nevigate(Object* item, float time);
};

}  // namespace sprout
