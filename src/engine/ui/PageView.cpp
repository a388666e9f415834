#include "engine/ui/PageView.h"

#include "engine/core/Log.h"
#include "engine/core/Type.h"

namespace sprout {

float PageView::Position() const {
  if (!View()) return 0;
  return isUpright ? View()->Position().y : View()->Position().x;
}

void PageView::SetPosition(float position) {
  if (isUpright) View()->SetVertical(position);
  else View()->SetHorizontal(position);
}

int PageView::ChildCount() const { return View() && View()->Content() ? View()->Content()->ChildCount() : 0; }

int PageView::Nearest(const std::vector<float>& positions, float target) {
  const auto distance = [target](float position) { return std::abs(position - target); };
  return int(std::ranges::min_element(positions, {}, distance) - positions.begin());
}

void PageView::MeasurePages(int between) {
  posList = {0};
  for (int i = 1; i <= between; ++i) {
    const float view = object->Size().x, hidden = View()->Content()->Size().x - view;
    posList.push_back(hidden > 0 ? view * i / hidden : 0);
  }
  posList.push_back(1);
}

void PageView::SetCurrent(int index) {
  if (std::exchange(currentPageIndex, index) != index && OnPageChanged) OnPageChanged(index);
}

void PageView::pageTo(int index) {
  if (index < 0 || index >= std::ssize(posList) || !View()) return LogWarning("页码不存在");
  SetPosition(posList[index]);
  targethorizontal = posList[index];  // stops a running scroll animation from moving the view back
  SetCurrent(index);
}

void PageView::GlideTo(float position) {
  targethorizontal = position;
  startTime = 0;
  stopMove = false;
}

void PageView::Update() {
  if (isDrag || stopMove || !View()) return;
  startTime += Time::Delta();
  const float share = startTime * smooting;
  stopMove = share >= 1;
  SetPosition(stopMove ? targethorizontal : Lerp(Position(), targethorizontal, share));
}

void PageView::OnBeginDrag(const PointerEvent&) {
  isDrag = true;
  startDragHorizontal = Position();
}

void PageView::OnEndDrag(const PointerEvent&) {
  isDrag = false;
  if (posList.empty()) return;
  const float aim = std::clamp(Position() + (Position() - startDragHorizontal) * sensitivity, 0.f, 1.f);
  const int step = std::clamp(Nearest(posList, aim) - currentPageIndex, -1, 1);
  const int page = std::clamp<int>(currentPageIndex + step, 0, posList.size() - 1);
  if (LogsPages()) LogInfo("index={}", page);
  GlideTo(posList[page]);
  SetCurrent(page);
}

DESCRIBE(PageView, Field(OnPageChanged), Field(smooting), Field(sensitivity), Field(currentPageIndex),
         Method(BindingData), Method(pageTo));

}  // namespace sprout
