#pragma once
// Facts about this installation for server requests and screens: distribution channel, device, screen, and
// the server's clock and address. ApplicationUtilSpell has those that differ for pinyin.
#include <cstdint>
#include <ctime>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"
#include "platform/Channels.h"
#include "platform/PreferenceKey.h"

namespace sprout {

// Three different rules that tell pads from phones; all of them are in use. For a screen of 1920 × 1080, the
// first two say phone, and the last says pad.
namespace ScreenShape {
Vec2 Present();                 // the size of the window in real pixels; without a window, the design size
bool IsPad(Vec2 screen);        // true if width divided by height, cut to two decimals, is below 1.77
bool IsTablet(Vec2 screen);     // true if the shorter side is more than 0.68 of the longer
bool IsPinyinPad(Vec2 screen);  // true if the shorter side is at least 0.5625 of the longer
}  // namespace ScreenShape

enum class AfterLogin { Home = 0, Settings = 2 };
// Whether the dialog that offers to log in with the last account was already shown after a logout.
enum class LoginAgainType { Due = 0, Shown = 1 };
// The screen that literacy opens next. The last two are screens from which a phone number is being bound.
enum class MainSceneType { Map = 0, Settings = 2, Dictionary = 3, OtherBinding = 4, HomeBinding = 5 };
enum class SkipSceneType { Settings = 0, Dictionary = 1 };  // the screen to which the skip screen returns
enum class ExamEntrance { Other = 0, HintDialog = 1 };  // the screen from which a character test was opened

namespace ApplicationUtil {
inline constexpr std::string_view AppChinese = "shizi", AppSpell = "pinyin", AppEnglish = "english",
                                  AppMath = "shuxue", AppKnow = "zhishi";
inline constexpr int DesignWidth = 1559, DesignHeight = 720;

// Returns the distribution channel with its number and tag from a back end's table. `app` is "chinese",
// "english", "math" or "knowledge"; anything else means the current sub-app.
Channel GetChannel(std::string_view app = {});
inline int GetChannelId(std::string_view app = {}) { return GetChannel(app).id; }
inline std::string GetChannelTags(std::string_view app = {}) { return GetChannel(app).tag; }
Channel GetCenterChannel();
inline int GetCenterChannelId() { return GetCenterChannel().id; }
inline std::string GetCenterChannelTags() { return GetCenterChannel().tag; }
std::string GetUmConfigTagStr();  // the channel that the device reports, asked once in a run
bool IsKdvChannel();              // true on a partner tablet
int GetMergeFlag();

std::string GetDeviceUniqueIdentifier();
std::string GetUserAccount();
std::string GetPlatform();
std::string GetFromAppForPackage();
std::string GetFromAppForApptype();
std::string GetMainSceneName();  // the name of the current sub-app's home scene
// Allows the screen to turn between both landscape orientations, except on Kestrom tablets.
void AllowLandscape();

bool IsDeviceForPad();
bool IsIpad();
std::string GetDevice();  // returns "pad" or "mobile", depending on IsDeviceForPad
bool IsLargeScreen();
inline bool IsIphoneX() { return false; }
inline Vec2 GetDesignSize() { return {DesignWidth, DesignHeight}; }
float GetScaleFactor();  // the number of real pixels in one design pixel
float GetScaleFactorIPad();
inline float GetScaleFactorIPadNoAdjust() { return GetScaleFactor(); }

// The number of seconds by which the device's clock is ahead of the server's, and the server's time in
// seconds since 1970.
int ServerTimespan();
int64_t ServerTime();
void SetServerTime(PreferenceKey<int> key, int64_t time);
std::tm Today();  // the server's current date, which is the same on all devices of a family

// Replaces the built-in domain of an address by the stored one, if there is one.
std::string SetDomainApi(std::string url);

// Stores earned coins until they are booked in the coin ledger. If more coins are earned before that, they
// are added, and the new type and level replace the old ones.
void SetGoldNumTemp(std::string addGoldType, int goldNum, int LevelId);
bool IsShowWelfareAnim();  // true if the button for special offers is animated
bool IsAgreementAccepted();
bool IsActivityEnable();   // true if the server has switched on special activities
bool EnablePlayBgAudio();  // true if the settings allow background music
inline int GetCategory(int levelId) { return levelId < 6 ? 1 : levelId < 11 ? 2 : levelId < 16 ? 3 : 4; }
inline std::string GetPlaceholder() { return "Sprites/Common/placeholder"; }
inline std::string GetLevelPlaceholder() { return "Sprites/Common/levelplaceholder"; }
inline bool IsShowMoreAppDialog() { return false; }
inline bool IsIosAuditing() { return false; }

// State that screens of several sub-apps pass to each other. It is never saved. Values for a single sub-app
// are declared in its own folder: LiteracyState.h, PinyinState.h, MathState.h.
inline AfterLogin loginType = AfterLogin::Home;
inline LoginAgainType loginAgainType = LoginAgainType::Shown;
inline MainSceneType mainSceneType = MainSceneType::Map;
inline SkipSceneType skipSceneType = SkipSceneType::Settings;
inline ExamEntrance examEntrance = ExamEntrance::Other;
inline bool isFishScene = false;           // true while the fish tank is open and has a scene to return to
inline bool IsInCheckLoginStatus = false;  // true while the application checks whether the login is valid
inline int quitForLevelId = 0;             // the number of the level that the child is leaving
inline int tempLevelId = 0;                // the literacy level that was opened last; 0: none
inline bool isUserStartupPopularize = false;
inline std::string alreadyBoundPhoneNum;  // the phone number that the screens for binding one show as taken
// The deep link that a partner tablet has passed. For example, "chinese_lesson1" makes the map open lesson 1.
inline std::string KdvPageAction;
// The day of the year on which an adult last allowed downloads over the mobile network.
inline int AlreadyRemind4GDay = 0, AlreadyRemind4GDayMath = 0, AlreadyRemind4GDayEnglish = 0;
}  // namespace ApplicationUtil

namespace ApplicationUtilSpell {
using ApplicationUtil::DesignWidth, ApplicationUtil::GetDesignSize, ApplicationUtil::GetPlatform,
    ApplicationUtil::IsIpad, ApplicationUtil::IsIphoneX, ApplicationUtil::IsLargeScreen,
    ApplicationUtil::GetDeviceUniqueIdentifier, ApplicationUtil::ServerTimespan, ApplicationUtil::GetCategory,
    ApplicationUtil::GetLevelPlaceholder, ApplicationUtil::GetPlaceholder, ApplicationUtil::IsIosAuditing;

inline int GetChannelId() { return PinyinChannel().id; }
inline std::string GetChannelTags() { return PinyinChannel().tag; }
std::string GetDevice();  // returns "pad" or "mobile", depending on IsIpad
float GetScaleFactor(bool has = false);
float GetScaleFactorIPad(bool isSpecial = false);
float GetScaleFactorIPadNoAdjust(bool isSpecial = false);
std::string PublicKey();  // the certificate whose key all back ends must have
bool IsMergeChannel();
inline int AlreadyRemind4GDay = 0;
}  // namespace ApplicationUtilSpell

}  // namespace sprout
