#pragma once
// What every server request and many screens ask about this installation: its channel, its device, its place
// on the screen, the server's clock and address. ApplicationUtilSpell has the pinyin answers where they
// differ.
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"
#include "platform/Channels.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

// Three rules tell pads from phones, and all of them are in use. At 1920 × 1080 the first two say phone, the
// last says pad.
namespace ScreenShape {
Vec2 Present();                 // in real pixels; the design's own size without a window
bool IsPad(Vec2 screen);        // the width for one of height, cut to two decimals, is below 1.77
bool IsTablet(Vec2 screen);     // the shorter side is above 0.68 of the longer
bool IsPinyinPad(Vec2 screen);  // the shorter side is at least 0.5625 of the longer
}  // namespace ScreenShape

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

// What screens leave for one another; never stored.
inline int loginType = 0;         // 2: the next login ends in the settings
inline int loginAgainType = 1;    // how the login screen is entered after logging out
inline int mainSceneType = 0;     // where literacy opens: 2 settings, 3 dictionary; 5: a phone is being bound
inline bool isFishScene = false;  // the way back from the fish tank is open
inline bool IsInCheckLoginStatus = false;  // a login is being checked
inline int quitForLevelId = 0;             // the level that is being left
inline int examEntrance = 0;               // the screen that opened an exam
inline int isLoadMathVideo = 0;            // 1: the lists of the mathematics videos are there
inline bool isUserStartupPopularize = false;
inline std::string alreadyBoundPhoneNum;  // for the screens that bind a phone
// The day of the year on which a grown-up allowed downloads over the mobile network.
inline int AlreadyRemind4GDay = 0, AlreadyRemind4GDayMath = 0, AlreadyRemind4GDayEnglish = 0;

// What the literacy map keeps while the application runs.
inline int tempLevelId = 0;     // the level that was opened last, 0 when none
inline int skipSceneType = 0;   // where the skip screen returns: 1 the dictionary, 0 the settings
inline int isShowSkipTips = 0;  // 1 once the way to the settings was shown
inline int islevelOneOver = 0;
inline std::string KdvPageAction;  // "chinese_lesson1": the map is to open lesson 1
inline std::string hornData;       // the announcement; how often it has run through in this run, and ever
inline int hornCount = 0, hornServiceCount = 0;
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

enum QuitTypeSpell { Main, ReadList, WriteList, SpellList, ExamList };
enum SingleVideoTypeSpell { Opening, Write, Dictionary1, Dictionary2 };
inline QuitTypeSpell quitType = Main;                   // the list to which a level returns
inline SingleVideoTypeSpell singleVideoType = Opening;  // what the video screen plays
inline bool needClearResources = false;                 // when the home screen is next loaded
inline int quitForLevelId = 0, AlreadyRemind4GDay = 0;
}  // namespace ApplicationUtilSpell

}  // namespace sprout
