#include "platform/AndroidHelper.h"

#include "engine/core/Log.h"
#include "engine/device/HostDevice.h"
#include "platform/ApplicationUtil.h"
#include "platform/SubApp.h"

namespace sprout {

namespace AndroidHelper {

bool IsPad() { return checkIsIpad(); }
bool checkIsIpad() { return ScreenShape::IsPinyinPad(ScreenShape::Present()); }
float GetScaleFactorPad() {
  const Vec2 screen = ScreenShape::Present();
  return screen == Vec2{1280, 720} ? 0.8f : screen.y / 1080;
}
// A screen of 16:9 counts as a pad in pinyin, but shows the layout of phones, which needs 1600 by 900 units.
float GetLayoutScale() {
  const bool isBetween = IsPad() && !ApplicationUtil::IsDeviceForPad();
  return isBetween ? ScreenShape::Present().y / 900 : ApplicationUtilSpell::GetScaleFactorIPad(false);
}
void checkIsPad() { HostDevice::TellAndroid("checkIsPad", {IsPad() ? "1" : "0"}); }
bool IsSpellApp() { return HostDevice::Get().Package() == SubApps::Spell.package; }

void SetChannelInfo() {
  if (isInitChannelInfo || IsSpellApp() || !HostDevice::Get().IsAndroid()) return;
  isInitChannelInfo = true;
  const std::string reported = ReportedChannel();
  LogInfo("UmConfigTag1 ====={}", reported);
  SetPinyinChannel(reported);
}

std::string GetSceneName(std::string_view name) {
  static constexpr std::string_view Shared[] = {"LaunchScene",  "VideoScene",      "SingleVideoScene",
                                                "MainScene",    "ExamListScene",   "ExamScene",
                                                "LoadingScene", "TransitionScene", "RestScene"};
  return (std::ranges::count(Shared, name) ? "Spell" : "") + std::string(name);
}

// Finds a scene by its name. If pinyin has a scene of its own with this name, it is preferred to that of
// another sub-app.
std::string FindScene(std::string_view name) {
  const std::string plain = GetSceneName(name), own = std::string(PreName) + plain;
  return Scenes::Exists(own) ? own : plain;
}

void LoadScene(std::string_view name) { Scenes::Load(FindScene(name)); }

void LoadSceneSpell(std::string_view name, bool) {
  if (name == "VideoScene") HostDevice::TellAndroid("setCurrentScene", {Scenes::ActiveName()});
  LoadScene(name);
}

}  // namespace AndroidHelper

void AndroidDebug::AndroidLog(std::string_view text) { HostDevice::TellAndroid("LogDebug", {text}); }

}  // namespace sprout
