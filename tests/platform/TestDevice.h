#pragma once
// A test on a simulated phone, with the build settings of the repository.
#include <gtest/gtest.h>

#include "engine/core/Json.h"
#include "engine/device/SimulatedDevice.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "platform/BuildSettings.h"
#include "platform/Channels.h"
#include "platform/SubApp.h"
#include "resources/FileUtil.h"
#include "tests/TestFolder.h"

namespace sprout {

class DeviceTest : public testing::Test {
 protected:
  DeviceTest() {
    auto made = std::make_unique<SimulatedDevice>();
    device = made.get();
    HostDevice::Set(std::move(made));
    UseBuildSettings(*ParseJson(*ReadFile("assets/config/build.json"), true));
    Preferences::Open(folder / "data/preferences");
    LevelSceneHelper::appType = AppType::Chinese;
    SetPinyinChannel({});
  }
  ~DeviceTest() override {
    FileUtil::FinishSaving();  // all files must be written before the test's folder is deleted
    Preferences::Open("");
    HostDevice::Set(nullptr);
  }

  TestFolder folder;
  SimulatedDevice* device;
};

}  // namespace sprout
