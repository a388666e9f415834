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
// On a screen of 16:9, the pinyin sub-app counts as running on a tablet, but shows the phone layout, which
// needs 1600 by 900 design pixels.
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

// Finds a scene by its name. A scene in the folder of the pinyin sub-app is preferred to one of the same name
// elsewhere.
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
