/*
 * Works out once, in Awake, where the content must lie for each item to be in the centre, and
 * after a drag glides the content to the nearest of these positions. The drag handlers look up the
 * nearest entry of `_childrenPos`; this lookup also sets `_curCenterChildIndex`, which
 * SetCellScale then reads to size the items. The lookup therefore has to come before the scaling.
 * The table is filled only in Awake, so it describes the items that exist at that moment.
 */
#include "ui/lists/AutoCenterByDoTween.h"

#include "engine/motion/Tween.h"
#include "engine/ui/Layouts.h"

namespace sprout {

void AutoCenterByDoTween::Awake() {
  _scrollView = object->Get<ScrollView>();
  if (!_scrollView || !_scrollView->Content()) return LogError("ScrollRect is null");
  _content = _scrollView->Content();
  _scrollView->edges = ScrollEdges::None;
  if (_content->Get<Arrangement>()) Measure();
  else LogInfo("LayoutGroup component is null");
}

// Computes for each item the position of the content at which the item is in the centre. At position 0, the
// start of the content is at the start of the visible area.
void AutoCenterByDoTween::Measure() {
  auto* grid = _content->Get<Grid>();
  RowOrColumn* line = IsUpright() ? static_cast<RowOrColumn*>(_content->Get<Column>()) : _content->Get<Row>();
  if (!grid && !line)
    return LogInfo("{}", IsUpright() ? "Vertical ScrollView is using HorizontalLayoutGroup"
                                     : "Horizontal ScrollView is using VerticalLayoutGroup");
  const Box window = _scrollView->Viewport()->LocalBox(), content = _content->LocalBox();
  const float origin = IsUpright() ? window.Top() - content.Top() : window.x - content.x;
  const float spacing = grid ? Along(grid->spacing) : line->spacing.get();
  // Starting half a view before zero makes `middle` the distance of an item from the centre of the
  // view. For a view of 600, items of 200 and a spacing of 20, the first two middles are -200 and
  // 20, so a horizontal content has to lie at origin + 200 and origin - 20.
  float passed = -Along(object->Size()) / 2;
  for (Object* item : _content->Children()) {
    const float length = Along(grid ? grid->cell.get() : item->Size()), middle = passed + length / 2;
    _childrenPos.push_back(origin + (IsUpright() ? middle : -middle));
    passed += length + spacing;
  }
}

float AutoCenterByDoTween::FindClosestChildPos(float currentPos) {
  _curCenterChildIndex = -1;
  float closest = 0, least = INFINITY;
  for (float position : _childrenPos) {
    // The positions run in one direction, so once the distance stops shrinking, no later item can
    // be nearer. At equal distances the earlier item wins. Without items, the index stays -1 and
    // the result is 0.
    if (std::abs(position - currentPos) >= least) break;
    least = std::abs(position - currentPos);
    closest = position;
    ++_curCenterChildIndex;
  }
  return closest;
}

Object* AutoCenterByDoTween::CurCenterChildItem() const {
  return _content && _curCenterChildIndex >= 0 ? _content->Child(_curCenterChildIndex) : nullptr;
}

// While no item is current, CurCenterChildItem returns null and all items get `UnCenterScale`.
void AutoCenterByDoTween::SetCellScale() {
  if (!_content) return;
  for (Object* item : _content->Children())
    item->SetLocalScale(item == CurCenterChildItem() ? CenterScale : UnCenterScale);
}

void AutoCenterByDoTween::OnBeginDrag(const PointerEvent&) {
  // A glide from the previous drag would otherwise keep moving the content against the finger.
  if (_content) StopTweens(_content);
  _curCenterChildIndex = -1;
}

void AutoCenterByDoTween::OnDrag(const PointerEvent&) {
  if (!_content) return;
  FindClosestChildPos(Along(_content->LocalPosition()));
  SetCellScale();
}

void AutoCenterByDoTween::OnEndDrag(const PointerEvent&) {
  if (!_content) return;
  // Remaining scroll speed would move the content at the same time as the glide.
  _scrollView->Stop();
  Vec2 to = _content->LocalPosition();
  (IsUpright() ? to.y : to.x) = FindClosestChildPos(Along(to));
  MoveLocalTo(_content, to, {.time = ToCenterTime});
  SetCellScale();
}

DESCRIBE(AutoCenterByDoTween, Field(Dir), Field(ToCenterTime), Field(CenterScale), Field(UnCenterScale),
         Method(CurCenterChildItem), Method(SetCellScale));

}  // namespace sprout
