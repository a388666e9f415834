#include "engine/draw/InkSurface.h"

#include <gtest/gtest.h>

using namespace sprout;

namespace {

constexpr Color Red{1, 0, 0, 1}, Green{0, 1, 0, 1};

TEST(InkSurface, StrokesHaveTheSameOpacityEverywhere) {
  InkSurface ink(100, 60);
  Pen pen{.color = Red.WithAlpha(0.5f), .width = 10};
  ink.Line(pen, {10, 30}, {50, 30});
  ink.Line(pen, {50, 30}, {50, 50});
  ink.Line(pen, {50, 50}, {20, 10});  // the stroke crosses itself
  Pixel half = Pixel::From(Red.WithAlpha(0.5f));
  for (auto [x, y] : {std::pair{20, 30}, {50, 31}, {35, 30}, {50, 45}})
    EXPECT_EQ(ink.picture()->At(x, y), half) << x;
  EXPECT_EQ(ink.picture()->At(70, 30), Pixel());
  EXPECT_EQ(ink.picture()->At(20, 37), Pixel());

  auto earlier = ink.Save();
  ink.EndStroke();
  ink.Line(pen, {10, 30}, {50, 30});
  EXPECT_GT(ink.picture()->At(20, 30).a, half.a + 50) << "a new stroke lies on top";
  ink.Restore(earlier);
  EXPECT_EQ(ink.picture()->At(20, 30), half);
  ink.Line({.kind = Pen::Erases, .width = 10}, {10, 30}, {50, 30});
  EXPECT_EQ(ink.picture()->At(20, 30), Pixel());
  for (Vec2 far : {Vec2{900, 900}, Vec2{1e30f, -1e9f}, Vec2{INFINITY, 0}, Vec2{0, NAN}})
    for (auto& shape : {std::shared_ptr<Picture>(), Picture::Blank(8, 8, {})})
      ink.Line({.width = 20, .shape = shape}, {-500, -500}, far);
  ink.Clear();
  EXPECT_EQ(ink.Save(), std::vector<Pixel>(6000));
}

TEST(InkSurface, RevealsAPictureWherePenStrokesAre) {
  InkSurface ink(40, 40);
  ink.Clear(Green);
  auto hidden = Picture::Blank(80, 80);  // this picture is stretched to the surface's size
  hidden->Fill({0, 0, 40, 80}, Red);
  auto mask = Picture::Blank(40, 40);
  mask->Fill({0, 0, 40, 20}, {});
  ink.Line({.kind = Pen::Reveals, .width = 20, .revealed = hidden, .mask = mask}, {0, 20}, {40, 20});
  EXPECT_EQ(ink.picture()->At(10, 15), Pixel::From(Red));
  EXPECT_EQ(ink.picture()->At(30, 15), Pixel::From(Green)) << "transparent in the hidden picture";
  EXPECT_EQ(ink.picture()->At(10, 25), Pixel::From(Green)) << "outside the mask";
  EXPECT_EQ(ink.picture()->At(10, 5), Pixel::From(Green)) << "beside the pen";
}

TEST(InkSurface, RepeatsAShapeAlongAStroke) {
  InkSurface ink(60, 20);
  auto shape = Picture::Blank(20, 10);
  shape->Fill({0, 0, 10, 10}, {});
  // The stroke is long enough for two copies of the brush picture.
  ink.Line({.color = Red, .width = 10, .shape = shape, .spacing = 4}, {10, 10}, {50, 10});
  for (auto [x, seen] : {std::pair{6, true}, {12, false}, {26, true}, {33, false}, {46, false}})
    EXPECT_EQ(ink.picture()->At(x, 10), seen ? Pixel::From(Red) : Pixel()) << x;
}

}  // namespace
