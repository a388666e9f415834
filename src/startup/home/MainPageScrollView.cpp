/*
 * Scrolls a row of pages so that it comes to rest on a page. Init computes a scroll position
 * between 0 and 1 for each page, and the other methods depend on that table. When a drag ends,
 * ChoosePage picks the target, scrollToPage records it, and Update glides there frame by frame,
 * raising `moved` at each step.
 */
#include "startup/home/MainPageScrollView.h"

#include "engine/core/World.h"
#include "ui/AudioHelper.h"

namespace sprout {

// Five pages lie at 0, 0.25, 0.5, 0.75 and 1, or in reverse order if the type isn't horizontal. A
// single page gets step 0, which avoids a division by zero.
std::vector<float> PagePositions(int count, MainPageScrollView::ScrolType type) {
  std::vector<float> pages(count);
  float step = count > 1 ? 1.f / static_cast<float>(count - 1) : 0;
  for (int i = 0; i < count; ++i) {
    float position = step * static_cast<float>(i);
    pages[i] = type == MainPageScrollView::ScrolType::HorizontalType ? position : 1 - position;
  }
  return pages;
}

PageChoice ChoosePage(const std::vector<float>& pages, int current, float dragged, float position) {
  constexpr float Nudge = 0.03f;
  int last = static_cast<int>(pages.size()) - 1;
  if (dragged > Nudge) return current < last ? PageChoice{current + 1, true} : PageChoice{current, false};
  if (dragged < -Nudge) return current > 0 ? PageChoice{current - 1, true} : PageChoice{current, false};
  // After a tiny drag the nearest page wins, which matters if the drag interrupted a glide. On a
  // tie the current page stays.
  for (int i = 0; i <= last; ++i)
    if (std::abs(pages[i] - position) < std::abs(pages[current] - position)) current = i;
  return {current, false};
}

void MainPageScrollView::Init() {
  rect = object->Get<ScrollView>();
  if (!rect) LogError("不存在组件ScrollRect");
  Object* content = FindObject("Content");
  // The children are counted only here, so pages added later have no position until Init runs
  // again.
  pages = PagePositions(content ? content->ChildCount() : 0, scroltype);
  if (pages.size() == 1) LogError("只有一页 不用滚动");
}

float MainPageScrollView::Position() const {
  if (!rect) return 0;
  return scroltype == ScrolType::HorizontalType ? rect->Position().x : rect->Position().y;
}
void MainPageScrollView::SetPosition(float to) {
  if (!rect) return;
  if (scroltype == ScrolType::HorizontalType) rect->SetHorizontal(to);
  else rect->SetVertical(to);
  moved.Raise();
}

void MainPageScrollView::SetDragging(bool on) {
  if (rect) rect->horizontal = on;
}

void MainPageScrollView::scrollToPage(int page) {
  if (page < 0 || page >= PageCount()) return;
  ismoving = true;
  currentindex = page;
  timer = 0;
  startmovepos = Position();
}

void MainPageScrollView::SetCurrentPage(int page) {
  if (page < 0 || page >= PageCount()) return;
  currentindex = page;
  if (rect) rect->SetHorizontal(pages[page]);
  moved.Raise();
}

void MainPageScrollView::Update() {
  if (!ismoving) return;
  // `movetime` acts as a speed: a value of 4 makes the glide last 0.25 seconds.
  timer += Time::Delta() * movetime;
  // Set before the position changes, so that a listener of `moved` can start a new glide without
  // having it cancelled here.
  ismoving = timer < 1;
  SetPosition(std::lerp(startmovepos, pages[currentindex], std::min(timer, 1.f)));
}

void MainPageScrollView::OnBeginDrag(const PointerEvent&) {
  ismoving = false;  // the finger has it now
  if (rect) startPos = rect->Position();
}

void MainPageScrollView::OnEndDrag(const PointerEvent&) {
  if (!rect || pages.empty()) return;
  PageChoice choice = ChoosePage(pages, currentindex, rect->Position().x - startPos.x, Position());
  if (choice.swiped) {
    Object* dub = FindObject("AudioDub");
    AudioHelper::PlayAudio(dub ? dub->Get<AudioSource>() : nullptr, "English/Main/drag");
    if (action) action(choice.page);
  }
  // Also runs without a swipe, to bring a slightly moved row back to rest on a page.
  scrollToPage(choice.page);
}

DESCRIBE(MainPageScrollView, Field(scroltype), Field(movetime), Method(scrollToPage), Method(SetCurrentPage));

}  // namespace sprout
