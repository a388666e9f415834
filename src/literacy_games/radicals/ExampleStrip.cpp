/*
 * Animates the strip of examples through one number, `gap`, from which Place computes the
 * positions of the cells, the mask and the strip. settingExample stops a running change and starts
 * a new one, which closes the strip, moves the arrow within the row, or closes the strip and
 * reopens it below another row. A stopped change can leave `gap` halfway, and Slide simply
 * continues from there.
 */
#include "literacy_games/radicals/ExampleStrip.h"

#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "literacy_games/radicals/RadicalBehaviour.h"

namespace sprout {
namespace {

using namespace CourseGrid;

constexpr int Pictures = 4;
constexpr float SlideSpeed = 600;  // speed at which the strip opens, in design pixels per second
constexpr float ClosedEnd = 0.25f;
// For each row of strokes, the scroll position at which the strip below that row is visible.
constexpr float RowPositions[] = {1, 0.81f, 0.61f, 0.41f, 0.21f, 0.01f};

}  // namespace

void ExampleStrip::settingExample(int itemid, int rank, std::vector<std::string> imageslist, Action done) {
  // The old task must stop first, or two tasks would move `gap` at the same time.
  change.Stop();
  change = StartTask(Change(itemid, std::max(rank, 1), std::move(imageslist), std::move(done)));
}

Task ExampleStrip::Change(int itemid, int rank, std::vector<std::string> imageslist, Action done) {
  const int before = std::exchange(ranknumber, rank);
  // Converts the column's center to an offset from the grid's middle. Stroke 7 has index 6 and
  // lies in column 1, so x is 268.65 - 447.75 = -179.1.
  const Vec2 column{Center(rank - 1).x - Width / 2, xiabiao->LocalPosition().y};
  if (before == rank) {
    ranknumber = 0;
    co_await Slide(0);
    isstoproll = true;
  } else if (before > 0 && Rows(rank) == row) {
    LogInfo("===同一行====");
    MoveLocalTo(xiabiao, column, {.time = 0.8f, .ease = Ease::Linear});
    co_await Seconds{0.2};
    ToUpdateItem(itemid, imageslist);
    co_await Seconds{0.2};
  } else {
    // Must come before the glide in runTop, or LateUpdate would pull the grid back from the
    // positions 0.21 and 0.01 to ClosedEnd.
    isstoproll = false;
    // Closes the gap while `row` still names the old row. Changing `row` first would make the
    // cells jump.
    co_await Slide(0);
    StopTweens(xiabiao);
    xiabiao->SetLocalPosition(column);
    ToUpdateItem(itemid, imageslist);
    co_await runTop(Rows(rank));
    xiabiao->SetActive(true);
  }
  done();
}

Task ExampleStrip::runTop(int to) {
  row = to;
  // Row 3 glides to 0.61; rows after the sixth share the last position.
  grid->GlideTo({0, RowPositions[std::min<size_t>(row, std::size(RowPositions)) - 1]}, 0.2f);
  co_await Seconds{0.2};
  co_await Slide(StripHeight);
}

Task ExampleStrip::Slide(float to) {
  xiabiao->SetActive(false);
  while (gap != to) {
    co_await NextFrame{};
    const float step = SlideSpeed * Time::Delta();
    // The clamp makes `gap` land exactly on `to`, which the loop's comparison needs to end.
    // Opening all 250 pixels takes about 0.42 seconds.
    gap = gap < to ? std::min(gap + step, to) : std::max(gap - step, to);
    Place();
  }
}

void ExampleStrip::Close() {
  change.Stop();
  ranknumber = 0;
  gap = 0;
  isstoproll = true;
  xiabiao->SetActive(false);
  Place();
}

void ExampleStrip::Place() {
  for (int i = 0; i < cells->ChildCount(); ++i)
    cells->Child(i)->SetAnchoredPosition(Center(i) - Vec2{0, i >= row * Columns ? gap : 0});
  mask->SetActive(gap > 0);
  mask->SetAnchoredPosition({0, -row * RowHeight});
  // With `gap` at 0 the strip sits 250 pixels above its place in the mask; at 250 it has slid down
  // fully.
  layout2->SetAnchoredPosition({0, StripHeight - gap});
}

void ExampleStrip::ToUpdateItem(int itemid, const std::vector<std::string>& imageslist) {
  if (examples->ChildCount() == 0) LogInfo("-----------imageslist{}", imageslist.size());
  for (int i = 0; i < Pictures; ++i) {
    Object* cell = examples->Child(i);
    if (!cell) cell = Create("Prefabs/ChineseRadical/ChineseRadicalItem2", examples);
    cell->SetName("example" + std::to_string(i));
    cell->Get<ExampleItem>()->InitDataWithScore2(itemid, i, i < std::ssize(imageslist) ? imageslist[i] : "",
                                                 RadicalBehaviour::LoadImage2);
  }
}

void ExampleStrip::LateUpdate() {
  const bool scrolls = grid->object->IsActive() && grid->Content()->Size().y > grid->Viewport()->Size().y;
  if (isstoproll && scrolls && grid->Position().y < ClosedEnd - 0.001f) grid->SetVertical(ClosedEnd);
}

DESCRIBE(ExampleStrip, Field(grid), Field(cells), Field(mask), Field(layout2), Field(examples),
         Field(xiabiao));

}  // namespace sprout
