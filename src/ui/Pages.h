#pragma once
// Helpers for paged lists: page dots, and scrolling to an item.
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
  virtual bool HasOwnSizes() const { return false; }  // if true, each dot has the size of its picture

 private:
  std::vector<Ref<Image>> imgItemList;
};

// Scrolls a list to centre an item, as far as the list's ends allow.
class ScrollViewNevigation : public Component {
 public:
  void Nevigate(Object* item, float time);
};

}  // namespace sprout
