#include "startup/BackEnds.h"

#include "engine/files/Database.h"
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

// The family may have copied the data folder from a computer on which the application is newer.
TEST_F(BackEndsStartTest, LeaveDataOfALaterVersionAlone) {
  ASSERT_TRUE(Database::Open(folder / "data/server/server.db")->Run("pragma user_version = 1000"));
  BeginBackEnds({});
  const auto connected = ConnectBackEnds();
  EndBackEnds();
  ASSERT_FALSE(connected);
  EXPECT_NE(connected.error().message.find("git pull"), std::string::npos);
}

}  // namespace sprout
