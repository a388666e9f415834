/*
 * Snaps a scroll view to pages. Init has to run first, because it finds the scroll view and fills
 * the list of page positions. A finished drag, the automatic timer and outside callers all start a
 * glide through scrollToPage, which only records start and target; Update then moves the view
 * frame by frame. Update does nothing during a drag, so the glide and the finger don't compete for
 * the position.
 */
#include "ui/lists/PageScrollView.h"

#include "engine/core/World.h"
#include "ui/AudioHelper.h"

namespace sprout {

std::vector<float> PagePositions(int count, PageScrollView::ScrolType type) {
  std::vector<float> pages(count);
  // The positions run from 0 to 1 inclusive, so five pages lie 0.25 apart. A single page gets step
  // 0, which avoids a division by zero.
  const float step = count > 1 ? 1.f / static_cast<float>(count - 1) : 0;
  for (int i = 0; i < count; ++i) {
    const float position = step * static_cast<float>(i);
    // Vertical positions count down, because 1 is the top: three pages give 1, 0.5 and 0.
    pages[i] = type == PageScrollView::ScrolType::HorizontalType ? position : 1 - position;
  }
  return pages;
}

PageChoice ChoosePage(const std::vector<float>& pages, int current, float dragged, float position,
                      float offset) {
  // Limits forward swipes only: with 25 pages, a swipe on page 19 stays there, while scrollToPage
  // can still reach page 24.
  constexpr int LastByHand = 19;
  const int last = static_cast<int>(pages.size()) - 1;
  if (dragged > offset)
    return current < std::min(last, LastByHand) ? PageChoice{current + 1, true} : PageChoice{current, false};
  if (dragged < -offset) return current > 0 ? PageChoice{current - 1, true} : PageChoice{current, false};
  // After a short drag the nearest page wins. The strict comparison keeps the current page on a
  // tie.
  for (int i = 0; i <= last; ++i)
    if (std::abs(pages[i] - position) < std::abs(pages[current] - position)) current = i;
  return {current, false};
}

void PageScrollView::Init() {
  rect = object->Get<ScrollView>();
  if (!rect || !rect->Content()) return LogError("不存在组件ScrollRect");
  pages = PagePositions(rect->Content()->ChildCount(), scroltype);
  if (pages.size() == 1) LogError("只有一页 不用滚动");
}

bool PageScrollView::Has(int page) const {
  if (page >= 0 && page < std::ssize(pages)) return true;
  LogWarning("页码不存在");
  return false;
}

float PageScrollView::Position() const {
  return scroltype == ScrolType::HorizontalType ? rect->Position().x : rect->Position().y;
}
void PageScrollView::SetPosition(float to) {
  if (scroltype == ScrolType::HorizontalType) rect->SetHorizontal(to);
  else rect->SetVertical(to);
  moved.Raise();
}

void PageScrollView::SetDragging(bool on) {
  if (rect) rect->horizontal = on;
}

void PageScrollView::scrollToPage(int page) {
  if (!Has(page)) return;
  // Update does the actual moving. `currentindex` names the target from now on, even while the
  // glide is still under way.
  ismoving = true;
  currentindex = page;
  timer = 0;
  startmovepos = Position();
  if (tellsAll && action) action(page);
}

void PageScrollView::SetCurrentPage(int page) {
  if (!Has(page)) return;
  currentindex = page;
  SetPosition(pages[page]);
}

void PageScrollView::Update() {
  if (isDraging || pages.empty()) return;
  if (ismoving) {
    timer += Time::Delta() * movetime;
    // Decided before SetPosition raises `moved`, so that a listener which starts a new glide isn't
    // overruled afterwards. With `movetime` 0.3 a glide takes about 3.3 seconds.
    ismoving = timer < 1;
    SetPosition(Lerp(startmovepos, pages[currentindex], std::min(timer, 1.f)));
  }
  if (!isAutoScrol) return;
  autotimer += Time::Delta();
  if (autotimer <= AutoTime) return;
  autotimer = 0;
  scrollToPage((currentindex + 1) % static_cast<int>(pages.size()));
}

void PageScrollView::OnBeginDrag(const PointerEvent&) {
  isDraging = true;
  if (rect) startPos = rect->Position();
}

void PageScrollView::OnEndDrag(const PointerEvent&) {
  isDraging = false;
  autotimer = 0;
  if (!rect || pages.empty()) return;
  const float dragged = rect->Position().x - startPos.x;
  const PageChoice choice = ChoosePage(pages, currentindex, dragged, Position(), offset);
  if (choice.swiped || (tellsAll && std::abs(dragged) > offset)) {
    Object* host = FindObject(speaker);
    AudioHelper::PlayAudio(host ? host->Get<AudioSource>() : nullptr, "English/Main/drag");
  }
  // With `tellsAll`, scrollToPage makes this call itself; calling here as well would report the
  // page twice.
  if (choice.swiped && !tellsAll && action) action(choice.page);
  scrollToPage(choice.page);
}

DESCRIBE(PageScrollView, Alias(MainPageScrollView), Field(scroltype), Field(movetime), Field(offset),
         Field(currentindex), Field(isAutoScrol), Field(AutoTime), Field(action), Method(Init),
         Method(SetPagechangeListener), Method(scrollToPage), Method(SetCurrentPage));

}  // namespace sprout
