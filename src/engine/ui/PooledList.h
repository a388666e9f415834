#pragma once
// A virtualised list in a scroll view. An entry is a row of data; an item is the object that shows it. Only
// visible entries have items. The content's first child is the template from which the list copies its items.
// They are laid out in rows, or in columns if the view scrolls only horizontally.
#include <functional>

#include "engine/draw/Picture.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

class PooledList : public Component {
 public:
  // Fills an item with the data of an entry. Called whenever an item has to show another entry.
  std::function<void(Object& item, int index)> bind;
  Vec2 spacing;
  Rim padding;
  // The number of items side by side in a row (or in a column of a horizontal list); 0: as many as fit.
  int lines = 1;

  // Sets the number of entries and refreshes all visible items; keeps the scroll position if possible.
  void SetCount(int count);
  int Count() const { return count; }
  void Refresh() { SetCount(count); }
  void Refresh(int index);
  Object* Item(int index) const;  // the item that shows an entry; null if the entry is not visible
  ScrollView* View() const { return view; }
  void Show(int index, float seconds = 0);

  void Awake() override;
  void LateUpdate() override;

 private:
  struct Cell {
    Ref<Object> object;
    int index = -1;
  };
  bool Prepare();
  bool IsSideways() const { return view->horizontal && !view->vertical; }
  int Across() const;
  Vec2 Corner(int index) const;  // the upper left corner of an item, relative to that of the content
  Box VisibleBox() const;        // the visible part of the content, relative to its upper left corner
  void Fill();
  void Bind(Cell& cell, int index);

  Ref<ScrollView> view;
  Ref<Object> sample;
  std::vector<Cell> cells;
  Vec2 itemSize;
  int count = 0;
  Box filled;
};

}  // namespace sprout
