/*
 * Builds a row of page dots and swaps their pictures when the page changes; a second component
 * centres an item in a scroll view. BindingPage has to run before pageChanged has dots to change.
 */
#include "ui/Pages.h"

#include "engine/core/Type.h"

namespace sprout {

void PageControl::BindingPage(int totalPage) {
  for (const auto& dot : imgItemList)
    if (dot) Destroy(dot->object);
  imgItemList.clear();
  if (!spritePageOff) return;
  const Vec2 size = spritePageOff->designSize();
  const float step = size.x + Gap(size.x);
  // No gap follows the last dot. With a width of 20 and a gap of 8, three pages take 3 * 28 - 8 =
  // 76, with dot centres at 10, 38 and 66. For zero pages, the negative width is raised to 0.
  object->SetSize({std::max(totalPage * step - Gap(size.x), 0.f), size.y});
  for (int i = 0; i < totalPage; ++i) {
    Object* dot = Object::Create(fmt::format("pageControl{}", i), object);
    dot->SetRect({.anchorMin = {0, 0.5f},
                  .anchorMax = {0, 0.5f},
                  .position = {i * step + size.x / 2, 0},
                  .size = size});
    imgItemList.push_back(dot->Add<Image>());
  }
  pageChanged(0);
}

void PageControl::pageChanged(int index) {
  if (index < 0 || index > std::ssize(imgItemList)) return;
  for (int i = 0; i < std::ssize(imgItemList); ++i) {
    Image* dot = imgItemList[i];
    if (!dot) continue;
    dot->SetPicture(i == index ? spritePageOn : spritePageOff);
    if (HasOwnSizes()) dot->UseNaturalSize();
  }
}

void ScrollViewNevigation::Nevigate(Object* item, float time) {
  if (auto* view = object->Get<ScrollView>()) view->Center(item, time);
}

DESCRIBE(PageControl, Field(spritePageOn), Field(spritePageOff), Method(BindingPage), Method(pageChanged));
DESCRIBE(ScrollViewNevigation, Method(Nevigate));

}  // namespace sprout
