/*
 * Checks the geometry of a turning page on a book of 1000 by 600 units whose origin is the centre,
 * and the easing of a released page.
 */
#include <gtest/gtest.h>

#include "books/curl/PageFlipper.h"

namespace sprout {
namespace {

CurlGeometry Book() {
  CurlGeometry book;
  book.CalcCurlCriticalPoints({1000, 600});
  return book;
}

TEST(PageCurl, TheTurningPageDoesNotStretchOrLeaveTheSpine) {
  const CurlGeometry book = Book();
  // The points reach far beyond the book, as a finger can. The slack of 0.01 allows for rounding.
  for (FlipMode mode : {FlipMode::RightToLeft, FlipMode::LeftToRight})
    for (float x = -900; x <= 900; x += 100)
      for (float y = -700; y <= 700; y += 100) {
        const CurlPose pose = book.Pose(mode, {x, y});
        SCOPED_TRACE(testing::Message() << x << ", " << y);
        EXPECT_LE(Distance(pose.c, book.sb), book.radius1 + 0.01f);
        EXPECT_LE(Distance(pose.c, book.st), book.radius2 + 0.01f);
        EXPECT_GE(pose.t1.x * book.RestingCorner(mode).x, 0);
        // The sum is finite only if both angles are.
        EXPECT_TRUE(std::isfinite(pose.maskAngle + pose.faceAngle));
      }
}

TEST(PageCurl, TheFoldIsHalfWayBetweenTheCornerAndItsOldPlace) {
  // From the resting corner (500, -300) to (300, -100), the middle is (400, -200). The fold
  // crosses it at a right angle to that path and meets the lower edge at x = 300. A corner that
  // has not moved gives no direction, yet the angles must be defined.
  const struct {
    FlipMode mode;
    Vec2 corner;
    float foldX, mask, face;
  } cases[] = {{FlipMode::RightToLeft, {300, -100}, 300, -45, -90},
               {FlipMode::LeftToRight, {-300, -100}, -300, 45, -270},
               {FlipMode::RightToLeft, {100, -300}, 300, 0, 0},
               {FlipMode::RightToLeft, {500, -300}, 500, -90, 0}};
  for (const auto& one : cases) {
    const CurlPose pose = Book().Pose(one.mode, one.corner);
    EXPECT_NEAR(pose.t1.x, one.foldX, 0.01);
    EXPECT_NEAR(pose.maskAngle, one.mask, 0.01);
    EXPECT_NEAR(pose.faceAngle, one.face, 0.01);
  }
}

TEST(PageCurl, AReleasedPageSlowsDownAndStops) {
  // Half the time leaves a quarter of the way: 1 - 0.5 * 0.5 = 0.75. A duration of 0 gives the end
  // point instead of dividing by zero.
  EXPECT_EQ(PageCurl::Tween::QuadOut({0, 0}, {100, 40}, 2, 1), (Vec2{75, 30}));
  EXPECT_EQ(PageCurl::Tween::QuadOut({0, 0}, {100, 40}, 0, 0), (Vec2{100, 40}));
}

}  // namespace
}  // namespace sprout
