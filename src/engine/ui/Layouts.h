#pragma once
// Row, column and grid layouts. They position their active children; the children keep their sizes unless a
// field says otherwise.
#include "engine/core/Convert.h"
#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

// In scene files, the widths of a rectangle's borders are written as [left, bottom, right, top], or as one
// number for all sides.
template <>
struct Conversion<Rim> {
  static Value To(const Rim& v) { return Value::List{v.left, v.bottom, v.right, v.top}; }
  static bool From(const Value& value, Rim& to, const Lookup*) {
    return ReadNumbers(value, std::span(&to.left, 4));
  }
  static std::string Name() { return "[left, bottom, right, top]"; }
};

class Arrangement : public Component, public Arranger {
 public:
  Observed<Rim> padding{this};
  Observed<bool> fits{this};  // if true, the object's own size adapts to its children
  void FieldsChanged() override;

 protected:
  std::vector<Object*> ChildrenToArrange() const;  // the active children that the layout positions
  // Places a child. `corner` is its upper left corner, relative to the object's upper left corner.
  static void Place(Object& child, Vec2 corner, Vec2 size);
};

// Excludes a child from its parent's layout, for example a background.
class OutsideLayout : public Component {};

class RowOrColumn : public Arrangement {
 public:
  Observed<float> spacing{this};
  // How children are aligned across the row or column: 0 left or top, 1 right or bottom.
  Observed<float> align{this, 0.5f};
  // How children are aligned along the row or column if there is space left: 0 start, 0.5 centred, 1 end.
  Observed<float> start{this};
  Observed<bool> stretches{this};  // if true, children get as wide as the column, or as high as the row
  Observed<bool> shares{this};     // if true, children share the length of the row or column equally
  Observed<bool> reversed{this};
  void Arrange() override;

 protected:
  virtual bool IsUpright() const = 0;
};
class Row : public RowOrColumn {
  bool IsUpright() const override { return false; }
};
class Column : public RowOrColumn {
  bool IsUpright() const override { return true; }
};

// Places children in cells of equal size, row by row from the upper left.
class Grid : public Arrangement {
 public:
  Observed<Vec2> cell{this, {100, 100}}, spacing{this};
  Observed<int> columns{this};  // the number of columns; 0: as many as fit
  // If above 0, the cells are filled column by column, and each column has so many rows.
  Observed<int> rows{this};
  // The horizontal alignment of all cells together: 0 left, 0.5 centred, 1 right.
  Observed<float> align{this};
  void Arrange() override;
};

}  // namespace sprout
