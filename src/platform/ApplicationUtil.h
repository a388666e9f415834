#pragma once
// Facts about the device and this installation, which screens and server requests need: the distribution
// channel, the kind of device, the shape of the screen, and the server's time and address.
// ApplicationUtilSpell contains the functions that work differently in the pinyin sub-app.
#include <cstdint>
#include <ctime>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"
#include "platform/Channels.h"
#include "platform/PreferenceKey.h"

namespace sprout {

// Three rules that decide whether a screen is that of a tablet. They give different results: a screen of 1920
// × 1080 pixels counts as a tablet's only for IsPinyinPad. All three are in use.
namespace ScreenShape {
// Returns the size of the window in device pixels; without a window, the size for which the screens were
// designed.
Vec2 Present();
// True if the screen's width divided by its height, cut to two decimals, is less than 1.77.
bool IsPad(Vec2 screen);
// True if the screen's shorter side is more than 0.68 times as long as the longer one.
bool IsTablet(Vec2 screen);
// True if the screen's shorter side is at least 0.5625 times as long as the longer one.
bool IsPinyinPad(Vec2 screen);
}  // namespace ScreenShape

enum class AfterLogin { Home = 0, Settings = 2 };
// After a logout, the user is asked once whether to log in again with the same account. Due: the question
// must still be shown. Shown: it was shown, or nobody has logged out.
enum class LoginAgainType { Due = 0, Shown = 1 };
// The screen that the literacy sub-app opens next. The last two values mean that the user is binding a phone
// number to the account: HomeBinding if this began on a home screen, OtherBinding if it began elsewhere.
enum class MainSceneType { Map = 0, Settings = 2, Dictionary = 3, OtherBinding = 4, HomeBinding = 5 };
// The screen that opens after the one on which the child can skip Chinese characters that it already knows.
enum class SkipSceneType { Settings = 0, Dictionary = 1 };
// The place from which the child has opened a character test: a hint dialog or any other screen.
enum class ExamEntrance { Other = 0, HintDialog = 1 };

namespace ApplicationUtil {
inline constexpr std::string_view AppChinese = "shizi", AppSpell = "pinyin", AppEnglish = "english",
                                  AppMath = "shuxue", AppKnow = "zhishi";
inline constexpr int DesignWidth = 1559, DesignHeight = 720;

// Returns the distribution channel with the number and the tag that a back end uses for it. `app` selects the
// back end: "chinese", "english", "math" or "knowledge". Any other text selects that of the current sub-app.
Channel GetChannel(std::string_view app = {});
inline int GetChannelId(std::string_view app = {}) { return GetChannel(app).id; }
inline std::string GetChannelTags(std::string_view app = {}) { return GetChannel(app).tag; }
Channel GetCenterChannel();
inline int GetCenterChannelId() { return GetCenterChannel().id; }
inline std::string GetCenterChannelTags() { return GetCenterChannel().tag; }
// Returns the name of the distribution channel; the device is asked for it only once.
std::string GetUmConfigTagStr();
// True if the application runs on a tablet whose manufacturer has its own accounts.
bool IsKdvChannel();
int GetMergeFlag();

std::string GetDeviceUniqueIdentifier();
std::string GetUserAccount();
std::string GetPlatform();
std::string GetFromAppForPackage();
std::string GetFromAppForApptype();
// Returns the name of the scene with the app centre, which depends on the installed edition.
std::string GetMainSceneName();
// Lets the screen turn when the device is held the other way round, in landscape format only. On tablets of
// the partner Kestrom, the screen doesn't turn.
void AllowLandscape();

bool IsDeviceForPad();
bool IsIpad();
std::string GetDevice();  // returns "pad" or "mobile", depending on IsDeviceForPad
bool IsLargeScreen();
inline bool IsIphoneX() { return false; }
inline Vec2 GetDesignSize() { return {DesignWidth, DesignHeight}; }
float GetScaleFactor();  // returns the number of screen pixels for each design pixel
float GetScaleFactorIPad();
inline float GetScaleFactorIPadNoAdjust() { return GetScaleFactor(); }

// ServerTimespan returns by how many seconds the device's clock is ahead of the server's. ServerTime returns
// the server's time in seconds since 1970.
int ServerTimespan();
int64_t ServerTime();
void SetServerTime(PreferenceKey<int> key, int64_t time);
// Returns today's date by the server's clock, so that it is the same on all devices of a family.
std::tm Today();

// Replaces the domain in an address if the server has sent the application a new domain.
std::string SetDomainApi(std::string url);

// Stores earned coins until they are added to the child's balance. If more coins are earned before that, the
// numbers are added up, and only the last reward's type and level are kept.
void SetGoldNumTemp(std::string addGoldType, int goldNum, int LevelId);
bool IsShowWelfareAnim();  // true if the button for special offers is animated
bool IsAgreementAccepted();
bool IsActivityEnable();   // true if the server has switched on the special offers
bool EnablePlayBgAudio();  // true if background music is switched on in the settings
inline int GetCategory(int levelId) { return levelId < 6 ? 1 : levelId < 11 ? 2 : levelId < 16 ? 3 : 4; }
inline std::string GetPlaceholder() { return "Sprites/Common/placeholder"; }
inline std::string GetLevelPlaceholder() { return "Sprites/Common/levelplaceholder"; }
inline bool IsShowMoreAppDialog() { return false; }
inline bool IsIosAuditing() { return false; }

// Variables with which screens of different sub-apps pass data to each other. They are never saved. Variables
// that only one sub-app needs are declared in its own folder, for example in LiteracyState.h.
inline AfterLogin loginType = AfterLogin::Home;
inline LoginAgainType loginAgainType = LoginAgainType::Shown;
inline MainSceneType mainSceneType = MainSceneType::Map;
inline SkipSceneType skipSceneType = SkipSceneType::Settings;
inline ExamEntrance examEntrance = ExamEntrance::Other;
// True while the fish tank game is open. When it closes, the scene from which it was opened is shown again.
inline bool isFishScene = false;
// True while the application asks the server whether the login is still valid.
inline bool IsInCheckLoginStatus = false;
inline int quitForLevelId = 0;  // the number of the level that the child has just left
inline int tempLevelId = 0;     // the number of the literacy level that was opened last; 0 if there is none
inline bool isUserStartupPopularize = false;
// The phone number that the user has entered but that already belongs to another account.
inline std::string alreadyBoundPhoneNum;
// The deep link with which a partner company's tablet has started the application. It names the screen that
// is to be opened; for example, "chinese_lesson1" opens lesson 1 on the literacy map.
inline std::string KdvPageAction;
// The day of the year on which an adult last allowed downloads over mobile data.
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
// Returns the certificate of the back ends; only servers with the same public key are trusted.
std::string PublicKey();
bool IsMergeChannel();
inline int AlreadyRemind4GDay = 0;
}  // namespace ApplicationUtilSpell

}  // namespace sprout
