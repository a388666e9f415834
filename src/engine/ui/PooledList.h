#pragma once
// A virtualised list in a scroll view: only visible items have objects. The first child of the content is
// the template of its items; the list makes copies of it and lays them out in rows, or in columns when the
// view moves sideways only.
#include <functional>

#include "engine/draw/Picture.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

class PooledList : public Component {
 public:
  // Fills an item for the entry of that number; called whenever an item comes to stand for another entry.
  std::function<void(Object& item, int index)> bind;
  Vec2 spacing;
  Rim padding;
  // Items side by side, across the way in which the list moves; 0: as many as there is room for.
  int lines = 1;

  void SetCount(int count);  // binds all that can be seen anew, and stays where it is as far as possible
  int Count() const { return count; }
  void Refresh() { SetCount(count); }
  void Refresh(int index);
  Object* Item(int index) const;  // none while it is out of sight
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
  Vec2 Corner(int index) const;  // its upper left one, from that of the content
  Box VisibleBox() const;        // what the window shows, from the content's upper left corner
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
