/*
 * Answers questions about the screen, the installation and the user from the window's size, the
 * reported distribution channel and the stored preferences. ScreenShape holds the limits that
 * separate phones from tablets, and the scale factors build on them. ApplicationUtilSpell has the
 * pinyin variants, which can use a factor of their own. The server's time is kept as a difference
 * from the device's clock, which SetServerTime stores and ServerTime subtracts.
 */
#include "platform/ApplicationUtil.h"

#include <random>

#include "engine/core/Clock.h"
#include "engine/device/HostDevice.h"
#include "engine/draw/Layout.h"
#include "engine/draw/Window.h"
#include "platform/AndroidHelper.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"

namespace sprout {
namespace {

constexpr std::string_view PartnerTablet = "CorbalentZx";

// Returns an identifier for this installation of the application. It is created at random at the first use
// and then stored.
std::string SystemIdentifier() {
  // Under another key, existing installations would get a new identifier.
  constexpr PreferenceKey<std::string> Key{{"DeviceIdentifier"}};
  std::string identifier = Key.Get();
  if (!identifier.empty()) return identifier;
  std::random_device random;
  // Four numbers of eight hexadecimal digits give 32 characters. The padding keeps the length
  // fixed: 2f becomes 0000002f.
  for (int i = 0; i < 4; ++i) identifier += fmt::format("{:08x}", random());
  Key.Set(identifier);
  return identifier;
}

// The result doesn't depend on the orientation: 1920 by 1080 and 1080 by 1920 both give 0.5625.
float ShortToLong(Vec2 screen) { return std::min(screen.x, screen.y) / std::max(screen.x, screen.y); }

}  // namespace

namespace ScreenShape {

// Before the window is open, the design size stands in for it, so the shape can be asked for
// early.
Vec2 Present() { return Window::IsOpen() ? Window::Size() : ApplicationUtil::GetDesignSize(); }
bool IsPad(Vec2 screen) { return LayoutFor(screen) == Layout::Pad; }
// A screen of 4:3 gives 0.75 and counts as a tablet; one of 16:10 gives 0.625 and doesn't.
bool IsTablet(Vec2 screen) { return ShortToLong(screen) > 0.68f; }
// The limit is exactly 9/16 and is included, so 1920 by 1080 passes, while the longer 2340 by
// 1080, with about 0.46, doesn't.
bool IsPinyinPad(Vec2 screen) { return ShortToLong(screen) >= 0.5625f; }

}  // namespace ScreenShape

namespace ApplicationUtil {

using ScreenShape::Present;

// Uses the sub-app that `word` names, or the current one if no name matches. Naming the pinyin
// sub-app has no effect: its channel is returned only while it is the current sub-app.
Channel GetChannel(std::string_view word) {
  const SubApp* app = &SubApps::Current();
  for (const SubApp* named : SubApps::All())
    if (word == named->word && named->type != AppType::Spell) app = named;
  if (app->type == AppType::Spell) return PinyinChannel();
  // On systems other than Android, the channels of the Chinese sub-app are used for the other
  // sub-apps too.
  return FindChannel(HostDevice::Get().IsAndroid() ? app->word : SubApps::Chinese.word, ReportedChannel());
}

Channel GetCenterChannel() { return FindChannel("centre", ReportedChannel()); }

std::string GetUmConfigTagStr() {
  // Remembers the first channel that isn't empty, so the preferences below are set at most once
  // per run. While the answer is empty, the device is asked again.
  static std::string tag;
  if (!tag.empty()) return tag;
  tag = ReportedChannel();
  if (tag == PartnerTablet)
    for (auto& key :
         {UserDefaultKey::IsShowBootstrapVideoAgainShizi, UserDefaultKey::IsShowBootstrapVideoAgainZozid,
          UserDefaultKey::IsShowBootstrapVideoAgainZhishi, UserDefaultKey::IsShowBootstrapVideoAgainPinyin,
          UserDefaultKey::IsShowBootstrapVideoAgainAbc})
      key.Set(1);
  return tag;
}

bool IsKdvChannel() { return ReportedChannel() == PartnerTablet; }

int GetMergeFlag() {
  // Gives 0 only if both the edition and the centre's channel match; otherwise 1.
  return AndroidHelper::IsSpellApp() && GetCenterChannelId() == FindChannel("centre", "Huawei").id ? 0 : 1;
}

std::string GetDeviceUniqueIdentifier() {
  // The tablets of a partner company are identified by their serial number at the login. If a tablet doesn't
  // report one, the identifier of the installation is used.
  const std::string machine = IsKdvChannel() ? HostDevice::Ask("getMachineId") : std::string();
  return machine.empty() ? SystemIdentifier() : machine;
}

std::string GetUserAccount() {
  std::string mobile = UserDefaultKey::Mobile.Get();
  return mobile.empty() ? GetDeviceUniqueIdentifier() : mobile;
}

std::string GetPlatform() { return "android"; }
std::string GetFromAppForPackage() { return std::string(SubApps::Installed().fromApp); }
std::string GetFromAppForApptype() { return std::string(SubApps::Current().fromApp); }
std::string GetMainSceneName() {
  // The edition is tested first, so the channel matters only in the Chinese one.
  if (GetFromAppForPackage() != AppChinese) return "PinYinMainNewScene";
  return IsKdvChannel() ? "MainNewSceneKDV" : "MainNewScene";
}
void AllowLandscape() {
  const char* ways = ReportedChannel() == "Kestrom" ? "landscapeLeft" : "landscape";
  HostDevice::Get().Call("SetOrientation", std::array{Value(ways)});
}

bool IsDeviceForPad() { return ScreenShape::IsPad(Present()); }
bool IsIpad() { return ScreenShape::IsTablet(Present()); }
std::string GetDevice() { return IsDeviceForPad() ? "pad" : "mobile"; }
bool IsLargeScreen() { return Present().y > 1079; }
float GetScaleFactor() { return Present().y / DesignHeight; }
// A 4:3 screen is above the tablet limit and gets 80 percent of the usual factor, so its content
// is drawn smaller.
float GetScaleFactorIPad() { return GetScaleFactor() * (IsIpad() ? 0.8f : 1); }

int ServerTimespan() { return UserDefaultKey::TimeSpan.Get(); }
int64_t ServerTime() { return static_cast<int64_t>(Clock::Unix()) - ServerTimespan(); }
std::tm Today() { return Clock::Local(static_cast<double>(ServerTime())); }
void SetServerTime(PreferenceKey<int> key, int64_t time) {
  // The difference is taken in 64 bits, and only the result is narrowed. If the device shows 1000
  // and the server 970, 30 is stored; when the device shows 1010, ServerTime gives 980.
  key.Set(static_cast<int>(static_cast<int64_t>(Clock::Unix()) - time));
}

std::string SetDomainApi(std::string url) {
  std::string builtIn = Setting{"domain"}, stored = UserDefaultKey::DoMainApi.Get(builtIn);
  if (stored.empty() || stored == builtIn) return url;
  // The search continues behind the inserted text. If "b.c" is replaced by "a.b.c", the new text
  // contains the old one and would otherwise be replaced without end.
  for (size_t at = 0; (at = url.find(builtIn, at)) != url.npos; at += stored.size())
    url.replace(at, builtIn.size(), stored);
  return url;
}

void SetGoldNumTemp(std::string addGoldType, int goldNum, int LevelId) {
  UserDefaultKey::GoldTypeTemp.Set(addGoldType);
  UserDefaultKey::GoldLevelId.Set(LevelId);
  // The coins add up, while type and level are overwritten: 3 and then 5 coins leave 8, with the
  // type and level of the second call.
  UserDefaultKey::GoldNumTemp.Set(UserDefaultKey::GoldNumTemp.Get() + goldNum);
}

bool IsAgreementAccepted() {
  // Acceptance in one of these three sub-apps is enough.
  return UserDefaultKey::ProtocolIndex.Get() == 1 || AppConstSpell::ProtocolIndex.Get() == 1 ||
         EnglishUserDefaultKey::ProtocolIndex.Get() == 1;
}

bool IsActivityEnable() { return UserDefaultKey::enableActivityEntry.Get() == 1; }
bool EnablePlayBgAudio() { return UserDefaultKey::BgAudioIndex.Get() != 1; }

bool IsShowWelfareAnim() {
  return UserDefaultKey::enableNewActivityEntry.Get() == 1 && UserDefaultKey::ShowWelfareAnima.Get() == 1;
}

}  // namespace ApplicationUtil

namespace ApplicationUtilSpell {

std::string GetDevice() { return IsIpad() ? "pad" : "mobile"; }

float GetScaleFactor(bool has) {
  // At 1280 by 720 the pinyin factor is 0.8; at 1920 by 1080 it is 1080 / 1080, which is 1.
  return has && AndroidHelper::IsPad() ? AndroidHelper::GetScaleFactorPad()
                                       : ApplicationUtil::GetScaleFactor();
}
// Here true turns the pinyin factor off, the reverse of `has` in GetScaleFactor.
float GetScaleFactorIPad(bool isSpecial) {
  return !isSpecial && AndroidHelper::IsPad() ? AndroidHelper::GetScaleFactorPad()
                                              : ApplicationUtil::GetScaleFactorIPad();
}
// Inverts the flag for GetScaleFactor, so the reduction to 80 percent for tablets isn't applied.
float GetScaleFactorIPadNoAdjust(bool isSpecial) { return GetScaleFactor(!isSpecial); }

std::string PublicKey() { return AppConstSpell::UserDefault_PubKey.Get(); }

bool IsMergeChannel() {
  // False only in the pinyin edition on one channel; in other editions the channel isn't looked
  // up.
  return !AndroidHelper::IsSpellApp() || GetChannelId() != FindChannel("pinyin", "HuaWei").id;
}

}  // namespace ApplicationUtilSpell

}  // namespace sprout
