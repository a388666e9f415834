/*
 * Checks clock texts: 65.96 seconds are rounded to 66.0 before they are split, which gives 01:06
 * and not 01:05.
 */
#include "video/panel/VideoTime.h"

#include <gtest/gtest.h>

namespace sprout {

TEST(VideoTime, RoundsToATenthFirstAndDropsHours) {
  EXPECT_EQ(VideoTimeText(9.4, 65.96), "00:09/01:06");
  EXPECT_EQ(VideoTimeText(61.04, 65 * 60 + 3), "01:01/05:03");
  EXPECT_EQ(VideoTimeText(59.96, 3665, true), "00:01:00/01:01:05");
  EXPECT_EQ(getTimeString(5) + " " + getTimeString(600), "0:05 10:00");
}

}  // namespace sprout
