#pragma once
// A strip below a stroke in the grid of strokes. It shows the stroke and three example characters. When it
// opens, the rows below it move down.
#include "engine/ui/ScrollView.h"
#include "literacy_games/radicals/CourseCells.h"

namespace sprout {

// Positions of the cells in the grids of radicals and strokes, relative to the upper left corner of the
// grid's content.
namespace CourseGrid {
inline constexpr int Columns = 5;
inline constexpr float Width = 895.5f, RowHeight = 185, StripHeight = 250, StripRoom = 300;
// Returns how many rows `count` cells fill. Since cells are numbered from 1, this is also the number of the
// row that contains cell number `count`.
inline int Rows(int count) { return (count + Columns - 1) / Columns; }
inline Vec2 Center(int index) {
  return {(index % Columns + 0.5f) * Width / Columns, -(index / Columns + 0.5f) * RowHeight};
}
}  // namespace CourseGrid

class ExampleStrip : public Component {
 public:
  // Opens the strip below a stroke; closes it if it already shows this stroke. `done` runs when the strip has
  // stopped moving.
  void settingExample(int itemid, int rank, std::vector<std::string> imageslist, Action done);
  // Closes the strip without an animation.
  void Close();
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
  Ref<Object> cells;  // parent of the strokes' cells
  // The area below a row of strokes in which the strip is visible. While the strip slides in, the part
  // outside this area is hidden.
  Ref<Object> mask;
  Ref<Object> layout2;  // the strip itself, a child of `mask`
  Ref<Object> examples;
  Ref<Object> xiabiao;  // arrow that points at the selected stroke
  int ranknumber = 0;   // number of the stroke whose examples are visible; 0 if the strip is closed
  int row = 0;          // number of the row of strokes above the strip, from 1
  float gap = 0;        // how far the rows below the strip have moved down, in design pixels
  // True while the strip is closed. The grid then can't be scrolled to the empty space at its end, which is
  // reserved for the strip.
  bool isstoproll = true;
  TaskHandle change;
};

}  // namespace sprout
