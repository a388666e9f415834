#include "ui/Pages.h"

#include "engine/core/Type.h"

namespace sprout {

void PageView::Awake() {
  changed.Add([this](int page) {
    if (OnPageChanged) OnPageChanged(page);
  });
}

void PageView::pageTo(int index) {
  if (index < 0 || index >= PageCount()) return LogInfo("页码不存在");
  JumpTo(index);
}

void PageView::OnBeginDrag(const PointerEvent& event) {
  Pager::OnBeginDrag(event);
  startDragHorizontal = object->Get<ScrollView>()->Position().x;
}

void PageView::OnEndDrag(const PointerEvent&) {
  const float at = object->Get<ScrollView>()->Position().x, last = PageCount() - 1;
  const float aim = std::clamp(at + (at - startDragHorizontal) * sensitivity, 0.f, 1.f) * last;
  const int nearest = static_cast<int>(std::ceil(aim - 0.5f));  // the lower one when both are equally far
  GoTo(Page() + std::clamp(nearest - Page(), -1, 1));
}

void PageControl::BindingPage(int totalPage) {
  for (const auto& dot : imgItemList)
    if (dot) Destroy(dot->object);
  imgItemList.clear();
  if (!spritePageOff) return;
  const Vec2 size = spritePageOff->designSize();
  const float step = size.x + Gap(size.x);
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

DESCRIBE(PageView, Base(Pager), Alias(PageViewSpell), Field(sensitivity), Field(OnPageChanged),
         Method(BindingData), Method(pageTo), Method(SwitchPageTo));
DESCRIBE(PageControl, Field(spritePageOn), Field(spritePageOff), Method(BindingPage), Method(pageChanged));
DESCRIBE(PageControlSpell, Base(PageControl));
DESCRIBE(ScrollViewNevigation, Method(Nevigate));

}  // namespace sprout
