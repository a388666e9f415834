#pragma once
// Facts about this installation, for server requests and screens: its channel, its device, its place
// on the screen, the server's clock and address. ApplicationUtilSpell has the pinyin answers where they
// differ.
#include <cstdint>
#include <ctime>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"
#include "platform/Channels.h"
#include "platform/PreferenceKey.h"

namespace sprout {

// Three rules tell pads from phones, and all of them are in use. At 1920 × 1080 the first two say phone, the
// last says pad.
namespace ScreenShape {
Vec2 Present();                 // in real pixels; the design's own size without a window
bool IsPad(Vec2 screen);        // the width for one of height, cut to two decimals, is below 1.77
bool IsTablet(Vec2 screen);     // the shorter side is above 0.68 of the longer
bool IsPinyinPad(Vec2 screen);  // the shorter side is at least 0.5625 of the longer
}  // namespace ScreenShape

enum class AfterLogin { Home = 0, Settings = 2 };
enum class LoginAgainType { Due = 0, Shown = 1 };  // the dialog that offers the last account after a logout
// Where literacy opens next, and from where a phone is being bound.
enum class MainSceneType { Map = 0, Settings = 2, Dictionary = 3, OtherBinding = 4, HomeBinding = 5 };
enum class SkipSceneType { Settings = 0, Dictionary = 1 };  // to which the skip screen returns
enum class ExamEntrance { Other = 0, HintDialog = 1 };      // the screen that opened a character test

namespace ApplicationUtil {
inline constexpr std::string_view AppChinese = "shizi", AppSpell = "pinyin", AppEnglish = "english",
                                  AppMath = "shuxue", AppKnow = "zhishi";
inline constexpr int DesignWidth = 1559, DesignHeight = 720;

// "chinese", "english", "math" or "knowledge"; anything else stands for the application in use.
Channel GetChannel(std::string_view app = {});
inline int GetChannelId(std::string_view app = {}) { return GetChannel(app).id; }
inline std::string GetChannelTags(std::string_view app = {}) { return GetChannel(app).tag; }
Channel GetCenterChannel();
inline int GetCenterChannelId() { return GetCenterChannel().id; }
inline std::string GetCenterChannelTags() { return GetCenterChannel().tag; }
std::string GetUmConfigTagStr();  // asked once in a run
bool IsKdvChannel();              // the partner's tablet
int GetMergeFlag();

std::string GetDeviceUniqueIdentifier();
std::string GetUserAccount();
std::string GetPlatform();
std::string GetFromAppForPackage();
std::string GetFromAppForApptype();
std::string GetMainSceneName();  // the home screen
void AllowLandscape();           // both ways, on tablets of Kestrom only one

bool IsDeviceForPad();
bool IsIpad();
std::string GetDevice();  // "pad" or "mobile", by IsDeviceForPad
bool IsLargeScreen();
inline bool IsIphoneX() { return false; }
inline Vec2 GetDesignSize() { return {DesignWidth, DesignHeight}; }
float GetScaleFactor();  // real pixels for one design pixel
float GetScaleFactorIPad();
inline float GetScaleFactorIPadNoAdjust() { return GetScaleFactor(); }

// By how many seconds the device's clock is ahead of the server's, and the server's time since 1970.
int ServerTimespan();
int64_t ServerTime();
void SetServerTime(PreferenceKey<int> key, int64_t time);
std::tm Today();  // the server's date, which all devices of a family share

// The address below the domain that was stored instead of the built-in one.
std::string SetDomainApi(std::string url);

// Coins that a child has earned wait here until the ledger takes them; a later award replaces type and level.
void SetGoldNumTemp(std::string addGoldType, int goldNum, int LevelId);
bool IsShowWelfareAnim();  // the button of the offers draws attention
bool IsAgreementAccepted();
bool IsActivityEnable();   // the server offers activities
bool EnablePlayBgAudio();  // the settings allow music
inline int GetCategory(int levelId) { return levelId < 6 ? 1 : levelId < 11 ? 2 : levelId < 16 ? 3 : 4; }
inline std::string GetPlaceholder() { return "Sprites/Common/placeholder"; }
inline std::string GetLevelPlaceholder() { return "Sprites/Common/levelplaceholder"; }
inline bool IsShowMoreAppDialog() { return false; }
inline bool IsIosAuditing() { return false; }

// State that screens of several sub-apps hand each other; never stored. A value that only one sub-app uses is
// declared in its folder: LiteracyState.h, PinyinState.h, MathState.h.
inline AfterLogin loginType = AfterLogin::Home;
inline LoginAgainType loginAgainType = LoginAgainType::Shown;
inline MainSceneType mainSceneType = MainSceneType::Map;
inline SkipSceneType skipSceneType = SkipSceneType::Settings;
inline ExamEntrance examEntrance = ExamEntrance::Other;
inline bool isFishScene = false;           // the way back from the fish tank is open
inline bool IsInCheckLoginStatus = false;  // a login is being checked
inline int quitForLevelId = 0;             // the level that is being left
inline int tempLevelId = 0;                // the literacy level that was opened last, 0 when none
inline bool isUserStartupPopularize = false;
inline std::string alreadyBoundPhoneNum;  // for the screens that bind a phone
inline std::string KdvPageAction;         // a partner's deep link; "chinese_lesson1": the map opens lesson 1
// The day of the year on which a grown-up allowed downloads over the mobile network.
inline int AlreadyRemind4GDay = 0, AlreadyRemind4GDayMath = 0, AlreadyRemind4GDayEnglish = 0;
}  // namespace ApplicationUtil

namespace ApplicationUtilSpell {
using ApplicationUtil::DesignWidth, ApplicationUtil::GetDesignSize, ApplicationUtil::GetPlatform,
    ApplicationUtil::IsIpad, ApplicationUtil::IsIphoneX, ApplicationUtil::IsLargeScreen,
    ApplicationUtil::GetDeviceUniqueIdentifier, ApplicationUtil::ServerTimespan, ApplicationUtil::GetCategory,
    ApplicationUtil::GetLevelPlaceholder, ApplicationUtil::GetPlaceholder, ApplicationUtil::IsIosAuditing;

inline int GetChannelId() { return PinyinChannel().id; }
inline std::string GetChannelTags() { return PinyinChannel().tag; }
std::string GetDevice();  // "pad" or "mobile", by IsIpad
float GetScaleFactor(bool has = false);
float GetScaleFactorIPad(bool isSpecial = false);
float GetScaleFactorIPadNoAdjust(bool isSpecial = false);
std::string PublicKey();  // the certificate whose key every back end must have
bool IsMergeChannel();
inline int AlreadyRemind4GDay = 0;
}  // namespace ApplicationUtilSpell

}  // namespace sprout
