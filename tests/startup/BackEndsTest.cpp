#include "startup/BackEnds.h"

#include "engine/files/FolderLock.h"
#include "tests/platform/TestDevice.h"

namespace sprout {

using BackEndsStartTest = DeviceTest;

// If no window can be opened, the application ends before the local server has started.
TEST_F(BackEndsStartTest, EndWhileTheyStart) {
  BeginBackEnds({});
  EndBackEnds();
  EXPECT_TRUE(FolderExists(folder / "data/server"));
  EXPECT_TRUE(LockFolder(folder / "data/server")) << "the server still runs";
}

}  // namespace sprout
