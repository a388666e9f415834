#include "ui/Pages.h"

#include "engine/core/Type.h"

namespace sprout {

void PageView::pageTo(int index) {
  if (index < 0 || index >= std::ssize(posList) || !View()) return LogWarning("页码不存在");
  View()->SetHorizontal(posList[index]);
  targethorizontal = posList[index];  // a glide that still runs must not carry it back
  SetCurrent(index);
}

void PageView::OnEndDrag(const PointerEvent&) {
  isDrag = false;
  if (posList.empty()) return;
  const float aim = std::clamp(Position() + (Position() - startDragHorizontal) * sensitivity, 0.f, 1.f);
  const int nearest =
      std::ranges::min_element(posList, {}, [aim](float page) { return std::abs(page - aim); }) -
      posList.begin();
  const int page = std::clamp<int>(currentPageIndex + std::clamp(nearest - currentPageIndex, -1, 1), 0,
                                   posList.size() - 1);
  if (LogsPages()) LogInfo("index={}", page);
  GlideTo(posList[page]);
  SetCurrent(page);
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

DESCRIBE(PageView, Base(PageGlide), Field(sensitivity), Method(BindingData), Method(pageTo));
DESCRIBE(PageControl, Field(spritePageOn), Field(spritePageOff), Method(BindingPage), Method(pageChanged));
DESCRIBE(ScrollViewNevigation, Method(Nevigate));

}  // namespace sprout
