/*
 * Moves a scroll view to a page, with positions as shares from 0 to 1. GlideTo sets the target and
 * restarts the clock, and Update moves the view until `stopMove` is set; during a drag it pauses.
 */
#include "ui/lists/PageGlide.h"

namespace sprout {

float PageGlide::Position() const {
  if (!View()) return 0;
  return isUpright ? View()->Position().y : View()->Position().x;
}

int PageGlide::ChildCount() const {
  return View() && View()->Content() ? View()->Content()->ChildCount() : 0;
}

void PageGlide::MeasurePages(int between) {
  posList = {0};
  for (int i = 1; i <= between; ++i) {
    // A view of 1000 and a content of 3000 hide 2000, so page 1 lies at 0.5. If nothing is hidden,
    // 0 avoids a division by zero.
    const float view = object->Size().x, hidden = View()->Content()->Size().x - view;
    posList.push_back(hidden > 0 ? view * i / hidden : 0);
  }
  posList.push_back(1);
}

void PageGlide::SetCurrent(int index) {
  // The new index is stored before the call, so the listener already sees it.
  if (std::exchange(currentPageIndex, index) != index && OnPageChanged) OnPageChanged(index);
}

void PageGlide::GlideTo(float position) {
  targethorizontal = position;
  startTime = 0;
  stopMove = false;
}

void PageGlide::Update() {
  if (isDrag || stopMove || !View()) return;
  startTime += Time::Delta();
  // The glide ends after 1 / `smooting` seconds, for example 0.25 seconds at 4, exactly on the
  // target.
  const float share = startTime * smooting;
  stopMove = share >= 1;
  const float position = stopMove ? targethorizontal : Lerp(Position(), targethorizontal, share);
  if (isUpright) View()->SetVertical(position);
  else View()->SetHorizontal(position);
}

void PageGlide::OnBeginDrag(const PointerEvent&) {
  isDrag = true;
  startDragHorizontal = Position();
}

DESCRIBE(PageGlide, Field(OnPageChanged), Field(smooting), Field(currentPageIndex));

}  // namespace sprout
