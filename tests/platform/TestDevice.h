#pragma once
// A phone that answers what a test tells it, with the build settings of the repository.
#include <gtest/gtest.h>

#include "engine/core/Json.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "platform/BuildSettings.h"
#include "platform/Channels.h"
#include "platform/SubApp.h"
#include "tests/TestFolder.h"

namespace sprout {

struct TestDevice : HostDevice {
  std::map<std::string, Value, std::less<>> answers;
  std::string package = "com.wuj.app.chinese";
  bool android = true;

  Value Call(std::string_view method, std::span<const Value>) override {
    return answers[std::string(method)];
  }
  bool IsAndroid() const override { return android; }
  std::string Package() const override { return package; }
  std::string Version() const override { return "1.0"; }
  Reachability Network() const override { return Reachability::Wifi; }
};

class DeviceTest : public testing::Test {
 protected:
  DeviceTest() {
    auto made = std::make_unique<TestDevice>();
    device = made.get();
    HostDevice::Set(std::move(made));
    UseBuildSettings(*ParseJson(*ReadFile("assets/config/build.json"), true));
    Preferences::Open(folder / "data/preferences");
    LevelSceneHelper::appType = AppType::Chinese;
    SetPinyinChannel({});
  }
  ~DeviceTest() override {
    Preferences::Save();
    HostDevice::Set(nullptr);
  }

  TestFolder folder;
  TestDevice* device;
};

}  // namespace sprout
