#include <gtest/gtest.h>

#include <filesystem>

#include "engine/core/Json.h"
#include "engine/files/Files.h"
#include "platform/Channels.h"
#include "platform/SubApp.h"
#include "tests/platform/TestDevice.h"

namespace sprout {

using DeviceFiles = DeviceTest;

// The files in `devices` describe simulated phones and tablets. With a misspelt package name or distribution
// channel, the application would start as its standard version without any message.
TEST_F(DeviceFiles, HaveKnownEditionsAndChannels) {
  const auto build = ParseJson(ReadFile("assets/config/build.json").ValueOr(""), true);
  ASSERT_TRUE(build);
  int files = 0;
  for (auto& entry : std::filesystem::recursive_directory_iterator("devices")) {
    if (entry.path().extension() != ".json") continue;
    SCOPED_TRACE(entry.path().string());
    *device = SimulatedDevice();
    ASSERT_TRUE(device->Load(entry.path()));
    EXPECT_EQ(SubApps::Installed().package, device->package);
    EXPECT_FALSE((*build)["channels"]["centre"][ReportedChannel()].IsNone());
    ++files;
  }
  EXPECT_GT(files, 0);
}

}  // namespace sprout
