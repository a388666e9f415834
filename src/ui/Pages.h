#pragma once
// Parts of paged lists: the dots below them, and the way to an item.
#include "engine/ui/Image.h"
#include "engine/ui/PageView.h"

namespace sprout {

// The row of dots below the pages.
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
