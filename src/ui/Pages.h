#pragma once
// Lists that stop at whole pages, as screens and level scripts know them.
#include "engine/ui/Image.h"
#include "engine/ui/Pager.h"

namespace sprout {

class PageView : public Pager {
 public:
  std::function<void(int)> OnPageChanged;
  float sensitivity = 0.5f;  // how far a swipe is thought to go on: 1 doubles it

  void BindingData() {}    // places always follow the pages
  void pageTo(int index);  // at once
  void SwitchPageTo(bool isLeft) { pageTo(Page() + (isLeft ? -1 : 1)); }

  void Awake() override;
  void OnBeginDrag(const PointerEvent& event) override;
  void OnEndDrag(const PointerEvent& event) override;

 private:
  float startDragHorizontal = 0;
};
using PageViewSpell = PageView;

// The row of dots below: one for each page.
class PageControl : public Component {
 public:
  void BindingPage(int totalPage);
  void pageChanged(int index);
  Asset<Picture> spritePageOn, spritePageOff;

 protected:
  virtual float Gap(float width) const { return (void)width, 8; }
  virtual bool HasOwnSizes() const { return false; }  // each dot is as large as its picture

 private:
  std::vector<Ref<Image>> imgItemList;
};

class PageControlSpell : public PageControl {
  float Gap(float width) const override { return width; }
  bool HasOwnSizes() const override { return true; }
};

// Moves a list until an item is in the middle, as far as its ends allow.
class ScrollViewNevigation : public Component {
 public:
  void Nevigate(Object* item, float time);
};

}  // namespace sprout
