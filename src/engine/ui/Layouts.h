#pragma once
// Row, column and grid layouts. They place their active children, which keep their sizes unless told
// otherwise.
#include "engine/core/Convert.h"
#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

// Written as [left, bottom, right, top], or as one number for all sides.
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
  Told<Rim> padding{this};
  Told<bool> fits{this};  // the object's own size follows its children
  void FieldsChanged() override;

 protected:
  std::vector<Object*> ChildrenToArrange() const;  // the children that take part
  // Puts a child's upper left corner there, from the upper left corner of the object.
  static void Place(Object& child, Vec2 corner, Vec2 size);
};

// A child that its parent's layout passes over, such as a background.
class OutsideLayout : public Component {};

class RowOrColumn : public Arrangement {
 public:
  Told<float> spacing{this};
  Told<float> align{this, 0.5f};  // across the line: 0 left or top, 1 right or bottom
  Told<float> start{
      this};  // along the line, when there is room left: 0 at its start, 0.5 centred, 1 at its end
  Told<bool> stretches{this};  // children take the whole room across the line
  Told<bool> shares{this};     // children share the room along the line equally
  Told<bool> reversed{this};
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

// Equal cells, row by row from the upper left.
class Grid : public Arrangement {
 public:
  Told<Vec2> cell{this, {100, 100}}, spacing{this};
  Told<int> columns{this};  // 0: as many as there is room for
  Told<int> rows{this};     // above 0: filled column by column, with so many rows
  Told<float> align{this};  // of the whole in the room that is left: 0 left, 0.5 centred, 1 right
  void Arrange() override;
};

}  // namespace sprout
