#pragma once
// The strip with a stroke and its three examples. It opens below the stroke's row, and the rows after that
// one slide down to make room.
#include "engine/ui/ScrollView.h"
#include "literacy_games/radicals/CourseCells.h"

namespace sprout {

// Where the cells of both grids lie, from the upper left corner of the content.
namespace CourseGrid {
inline constexpr int Columns = 5;
inline constexpr float Width = 895.5f, RowHeight = 185, StripHeight = 250, StripRoom = 300;
inline int Rows(int count) { return (count + Columns - 1) / Columns; }  // also the row of a rank, from 1
inline Vec2 Center(int index) {
  return {(index % Columns + 0.5f) * Width / Columns, -(index / Columns + 0.5f) * RowHeight};
}
}  // namespace CourseGrid

class ExampleStrip : public Component {
 public:
  // Opens it, closes it when it shows this rank already, or brings it there. `done` runs once it rests.
  void settingExample(int itemid, int rank, std::vector<std::string> imageslist, Action done);
  void Close();  // at once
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
  Ref<Object> cells;    // the grid's
  Ref<Object> mask;     // the gap between the rows, in which the panel is seen
  Ref<Object> layout2;  // the panel
  Ref<Object> examples;
  Ref<Object> xiabiao;     // points at the stroke's column
  int ranknumber = 0;      // of the stroke that it shows
  int row = 0;             // below which it lies
  float gap = 0;           // by how far the rows after it have moved
  bool isstoproll = true;  // the room for the strip stays out of sight
  TaskHandle change;
};

}  // namespace sprout
