/*
 * Tests that version 2.3.1, read as 231, is old against 232 but not against 231 or 0.
 */
#include "startup/home/VersionHint.h"

#include "tests/platform/TestDevice.h"

namespace sprout {

using VersionHintTest = DeviceTest;
TEST_F(VersionHintTest, ComparesVersionsWithoutTheirDots) {
  device->version = "2.3.1";
  EXPECT_TRUE(VersionHint::IsOld(232));
  EXPECT_FALSE(VersionHint::IsOld(231));
  EXPECT_FALSE(VersionHint::IsOld(0));
}

}  // namespace sprout
