#pragma once
// The pages of the pinyin sub-app's map and lists, and the dots below them.
#include "ui/Pages.h"

namespace sprout {

class PageViewSpell : public PageView {
 public:
  void SwitchPageTo(bool isLeft) { pageTo(currentPageIndex + (isLeft ? -1 : 1)); }

 protected:
  bool LogsPages() const override { return false; }
};

class PageControlSpell : public PageControl {
  float Gap(float width) const override { return width; }
  bool HasOwnSizes() const override { return true; }
};

}  // namespace sprout
