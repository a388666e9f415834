#include "engine/ui/PooledList.h"

#include "engine/core/Log.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/ui/Layouts.h"

namespace sprout {

void PooledList::Awake() { Prepare(); }

bool PooledList::Prepare() {
  if (sample) return true;
  view = object->Get<ScrollView>();
  sample = view && view->Content() ? view->Content()->Child(0) : nullptr;
  if (!sample) {
    LogError("{}: a pooled list needs a scroll view with a template in its content", object->Path());
    return false;
  }
  itemSize = sample->Size();
  sample->SetActive(false);
  return true;
}

int PooledList::Across() const {
  if (lines > 0) return lines;
  Vec2 room = view->Viewport()->Size() - Vec2{padding.left + padding.right, padding.top + padding.bottom};
  float length = IsSideways() ? room.y : room.x, item = IsSideways() ? itemSize.y : itemSize.x;
  float gap = IsSideways() ? spacing.y : spacing.x;
  constexpr float Most = 10'000;
  return static_cast<int>(std::min(std::max(1.f, (length + gap + 0.01f) / std::max(item + gap, 1.f)), Most));
}

Vec2 PooledList::Corner(int index) const {
  int across = Across(), line = index / across, place = index % across;
  if (IsSideways()) std::swap(line, place);
  return {padding.left + place * (itemSize.x + spacing.x), -padding.top - line * (itemSize.y + spacing.y)};
}

void PooledList::SetCount(int newCount) {
  if (!Prepare()) return;
  count = std::max(newCount, 0);
  int across = Across(), length = (count + across - 1) / across;
  Object* content = view->Content();
  Vec2 size = content->Size();
  auto whole = [&](float item, float gap) { return length * item + std::max(length - 1, 0) * gap; };
  if (IsSideways()) size.x = whole(itemSize.x, spacing.x) + padding.left + padding.right;
  else size.y = whole(itemSize.y, spacing.y) + padding.top + padding.bottom;
  auto corner = [&] {
    Box box = content->LocalBox();
    return view->Viewport()->ToLocal(content->ToWorld({box.x, box.Top()}));
  };
  Vec2 before = corner();
  content->SetSize(size);
  content->SetLocalPosition(content->LocalPosition() + before - corner());
  view->PutInside();
  for (Cell& cell : cells) cell.index = -1;
  Fill();
}

void PooledList::Refresh(int index) {
  // Loops by index, because `bind` may add elements to the vector `cells`.
  for (size_t i = 0; i < cells.size(); ++i)
    if (cells[i].index == index && cells[i].object) return Bind(cells[i], index);
}

Object* PooledList::Item(int index) const {
  for (const Cell& cell : cells)
    if (cell.index == index && index >= 0) return cell.object;
  return nullptr;
}

void PooledList::Show(int index, float seconds) {
  if (!Prepare() || index < 0 || index >= count) return;
  Box box = view->Content()->LocalBox();
  Vec2 corner = Vec2{box.x, box.Top()} + Corner(index);
  view->Center(Box{corner.x, corner.y - itemSize.y, itemSize.x, itemSize.y}, seconds);
  if (seconds <= 0) Fill();
}

void PooledList::Bind(Cell& cell, int index) {
  cell.index = index;
  Object* item = cell.object;
  Vec2 corner = Corner(index), pivot = item->GetRect().pivot;
  item->SetRect({.anchorMin = {0, 1},
                 .anchorMax = {0, 1},
                 .pivot = pivot,
                 .position = {corner.x + itemSize.x * pivot.x, corner.y - itemSize.y * (1 - pivot.y)},
                 .size = itemSize});
  item->SetActive(true);
  if (bind) bind(*item, index);
}

Box PooledList::VisibleBox() const {
  Object* content = view->Content();
  Object* window = view->Viewport();
  Box box = content->LocalBox(), seen = window->LocalBox();
  Vec2 corner{box.x, box.Top()};
  return Box::Around(content->ToLocal(window->ToWorld({seen.x, seen.y})) - corner,
                     content->ToLocal(window->ToWorld({seen.Right(), seen.Top()})) - corner);
}

// Gives each visible entry of the list an item that shows it. Entries that stay visible keep their item; new
// ones get the item of an entry that has scrolled out of sight.
void PooledList::Fill() {
  filled = VisibleBox();
  int across = Across();
  float from = IsSideways() ? filled.x - padding.left : -filled.Top() - padding.top;
  float to = IsSideways() ? filled.Right() - padding.left : -filled.y - padding.top;
  float step = IsSideways() ? itemSize.x + spacing.x : itemSize.y + spacing.y;
  if (step <= 0) return;
  int first = std::clamp(static_cast<int>(std::floor(from / step)) * across, 0, count);
  int last = std::clamp(static_cast<int>(std::ceil(to / step)) * across, first, count);

  for (Cell& cell : cells)
    if (cell.index >= last || cell.index < first || !cell.object) cell.index = -1;
  size_t spare = 0;
  for (int index = first; index < last; ++index) {
    if (Item(index)) continue;
    while (spare < cells.size() && (cells[spare].index >= 0 || !cells[spare].object)) ++spare;
    if (spare == cells.size()) {
      cells.push_back({Clone(sample, view->Content())});
    }
    Bind(cells[spare], index);
  }
  for (Cell& cell : cells)
    if (cell.index < 0 && cell.object) cell.object->SetActive(false);
}

void PooledList::LateUpdate() {
  if (count && view && view->Content() && VisibleBox() != filled) Fill();
}

DESCRIBE(PooledList, Order(100), Field(spacing), Field(padding), Field(lines), Method(SetCount),
         Method(Refresh, void(), void(int)));

}  // namespace sprout
