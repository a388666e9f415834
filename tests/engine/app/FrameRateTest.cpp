/*
 * Feeds a FrameRate one hundred frames of equal cost and checks the rate that it then asks for,
 * which falls below 60 only without recent input and without a film.
 */
#include "engine/app/FrameRate.h"

#include <gtest/gtest.h>

namespace sprout {

TEST(FrameRate, LowersTheFrameRateOnlyWithoutTouches) {
  const struct {
    double cost, withoutInput;
    bool showsFilm;
    int framesASecond;
  } cases[] = {
      {0.03, 0, false, 60},    {0.03, 60, true, 60}, {0.001, 60, false, 30},
      {0.0045, 60, false, 20}, {0.2, 60, false, 12},
  };
  for (auto& one : cases) {
    FrameRate frameRate;
    for (int i = 0; i < 100; ++i) frameRate.Count(true, one.cost);
    EXPECT_NEAR(1 / frameRate.Interval(one.withoutInput, one.showsFilm), one.framesASecond, 0.1) << one.cost;
  }
}

}  // namespace sprout
