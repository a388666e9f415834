#pragma once
// A strip that shows a stroke and its three examples. It opens below the stroke's row and pushes the
// following rows down.
#include "engine/ui/ScrollView.h"
#include "literacy_games/radicals/CourseCells.h"

namespace sprout {

// Positions of the cells in both grids, relative to the upper left corner of the content.
namespace CourseGrid {
inline constexpr int Columns = 5;
inline constexpr float Width = 895.5f, RowHeight = 185, StripHeight = 250, StripRoom = 300;
// the number of rows for `count` cells, which is also the row of the last cell, counted from 1
inline int Rows(int count) { return (count + Columns - 1) / Columns; }
inline Vec2 Center(int index) {
  return {(index % Columns + 0.5f) * Width / Columns, -(index / Columns + 0.5f) * RowHeight};
}
}  // namespace CourseGrid

class ExampleStrip : public Component {
 public:
  // Opens the strip for a stroke, moves it there, or closes it if it already shows this stroke. `done` runs
  // when the strip has stopped moving.
  void settingExample(int itemid, int rank, std::vector<std::string> imageslist, Action done);
  void Close();  // closes without animation
  bool IsOpen() const { return ranknumber > 0; }

  void LateUpdate() override;

 private:
  DESCRIBED;
  Task Change(int itemid, int rank, std::vector<std::string> imageslist, Action done);
  Task runTop(int row);
  Task Slide(float to);
  void ToUpdateItem(int itemid, const std::vector<std::string>& imageslist);
  void Place();

  Ref<ScrollView> grid;
  Ref<Object> cells;    // the grid's cells
  Ref<Object> mask;     // the gap between the rows; shows only the visible part of the strip
  Ref<Object> layout2;  // the strip itself, which slides inside the gap
  Ref<Object> examples;
  Ref<Object> xiabiao;     // arrow to the column of the selected stroke
  int ranknumber = 0;      // rank of the visible stroke; 0 if the strip is closed
  int row = 0;             // number of the row above the strip
  float gap = 0;           // how far the rows below the strip have moved down
  bool isstoproll = true;  // keeps the list from scrolling to the space that is reserved for the strip
  TaskHandle change;
};

}  // namespace sprout
