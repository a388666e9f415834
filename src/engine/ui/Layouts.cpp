/*
 * Places the children of an object in a row, a column or a grid. Each Arrange collects the
 * children that take part, measures them, resizes the object first if `fits` is set, and then
 * hands every child's corner and size to Place. Rows and columns share one algorithm, which swaps
 * x and y for columns.
 */
#include "engine/ui/Layouts.h"

#include "engine/core/Type.h"

namespace sprout {

void Arrangement::FieldsChanged() {
  if (object) object->Rearrange();
}

std::vector<Object*> Arrangement::ChildrenToArrange() const {
  std::vector<Object*> children;
  for (Object* child : object->Children())
    if (child->IsActiveItself() && child->HasRect() && !child->Get<OutsideLayout>())
      children.push_back(child);
  return children;
}

// `corner` is measured from the parent's upper left corner with y upwards, so it is negative
// further down. The child keeps its pivot: corner (10, -20), size (100, 40) and a central pivot
// give the position (60, -40).
void Arrangement::Place(Object& child, Vec2 corner, Vec2 size) {
  Vec2 pivot = child.GetRect().pivot;
  child.SetRect({.anchorMin = {0, 1},
                 .anchorMax = {0, 1},
                 .pivot = pivot,
                 .position = {corner.x + size.x * pivot.x, corner.y - size.y * (1 - pivot.y)},
                 .size = size});
}

// Arranges the children of a row or column. x runs along the row or column and y across it, starting at the
// upper left corner.
void RowOrColumn::Arrange() {
  bool upright = IsUpright();
  // Swapping twice restores the vector, so the same function leads into the turned coordinates and
  // back.
  auto turn = [upright](Vec2 v) { return upright ? Vec2{v.y, v.x} : v; };
  std::vector<Object*> children = ChildrenToArrange();
  if (reversed) std::reverse(children.begin(), children.end());
  const Rim& rim = padding;
  Vec2 before{rim.left, rim.top}, around{rim.left + rim.right, rim.top + rim.bottom};
  Vec2 used{spacing * std::max<int>(children.size() - 1, 0), 0};
  for (Object* child : children) {
    Vec2 size = turn(child->Size());
    used = {used.x + size.x, std::max(used.y, size.y)};
  }
  if (fits) {
    Vec2 own = turn(object->Size()), wanted = turn(turn(used) + around);
    // Shared or stretched children take their size from the object, so the object keeps its own
    // size in that direction.
    if (shares) wanted.x = own.x;
    if (stretches) wanted.y = own.y;
    object->SetSize(turn(wanted));
  }
  // Has to be read after SetSize above, which may have changed the size.
  Vec2 room = turn(object->Size() - around);
  float share =
      (room.x - spacing * std::max<int>(children.size() - 1, 0)) / std::max<int>(children.size(), 1);
  // Shared children leave no free room; otherwise `start` tells which part of it lies before the
  // first child.
  float along = shares ? 0 : (room.x - used.x) * start;
  for (Object* child : children) {
    Vec2 size = turn(child->Size());
    if (shares) size.x = share;
    if (stretches) size.y = room.y;
    Vec2 corner = turn({along, (room.y - size.y) * align});
    Place(*child, {before.x + corner.x, -before.y - corner.y}, turn(size));
    along += size.x + spacing;
  }
}

void Grid::Arrange() {
  constexpr float MostInRow = 10'000;
  std::vector<Object*> children = ChildrenToArrange();
  const Rim& rim = padding;
  Vec2 step = cell.get() + spacing.get();
  int count = children.size(), across = columns, down = rows;
  float room = object->Size().x - rim.left - rim.right;
  // `rows` wins over `columns`; 7 children in 3 rows need 3 columns. If neither is set, the width
  // decides. The last cell needs no spacing after it, so a room of 320 holds 3 cells of 100 with
  // spacing 10.
  if (down > 0) across = (count + down - 1) / down;
  else if (across <= 0)
    across = std::min(std::max(1.f, (room + spacing->x + 0.01f) / std::max(step.x, 1.f)), MostInRow);
  if (down <= 0) down = (count + across - 1) / std::max(across, 1);
  Vec2 whole{std::max(across * step.x - spacing->x, 0.f), std::max(down * step.y - spacing->y, 0.f)};
  if (fits) {
    // If the number of columns came from the width, the width has to stay as it is.
    bool isWide = columns > 0 || rows > 0;
    object->SetSize(
        {isWide ? whole.x + rim.left + rim.right : object->Size().x, whole.y + rim.top + rim.bottom});
    room = object->Size().x - rim.left - rim.right;
  }
  float left = rim.left + (room - whole.x) * align;
  for (int i = 0; i < count; ++i) {
    // With fixed rows the cells fill column by column, otherwise row by row. For 3 rows, child 4
    // lands in column 1, row 1, counted from 0.
    int column = rows > 0 ? i / down : i % across, row = rows > 0 ? i % down : i / across;
    Place(*children[i], {left + column * step.x, -rim.top - row * step.y}, cell);
  }
}

DESCRIBE(Arrangement, Field(padding), Field(fits));
DESCRIBE(OutsideLayout);
DESCRIBE(RowOrColumn, Base(Arrangement), Field(spacing), Field(align), Field(start), Field(stretches),
         Field(shares), Field(reversed));
DESCRIBE(Row, Base(RowOrColumn));
DESCRIBE(Column, Base(RowOrColumn));
DESCRIBE(Grid, Base(Arrangement), Field(cell), Field(spacing), Field(columns), Field(rows), Field(align));

}  // namespace sprout
