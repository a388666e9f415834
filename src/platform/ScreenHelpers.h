#pragma once
// Small things that screens of all applications do.
#include <string>
#include <string_view>

namespace sprout {

namespace ApplicationUtil {

// For what a child gets coins.
inline constexpr int GoldNum20 = 20, GoldNum05 = 5;
inline constexpr const char *GoldTypeChineseGame = "ChineseGame",
                            *GoldTypeChineseBookRead = "ChineseBookRead",
                            *GoldTypeChineseBookFollowRead = "ChineseBookFollowRead",
                            *GoldTypeChinesePlayerRadical = "ChinesePlayerRadical",
                            *GoldTypeChineseStroke = "ChineseStroke",
                            *GoldTypeChineseTraining = "ChineseTraining",
                            *GoldTypeChineseExam = "ChineseExam",
                            *GoldTypeChineseAncientPoetry = "ChineseAncientPoetry",
                            *GoldTypeMathGame = "MathGame", *GoldTypeMathKnowVideo = "MathKnowVideo",
                            *GoldTypeMathKnowExam = "MathKnowExam", *GoldTypeKnowGame = "KnowGame",
                            *GoldTypeEnglishGame = "EnglishGame",
                            *GoldTypeEnglishAssessment = "EnglishAssessment",
                            *GoldTypeEnglishBookRead = "EnglishBookRead",
                            *GoldTypeEnglishBookFollowRead = "EnglishBookFollowRead",
                            *GoldTypeEnglishBookSpell = "EnglishBookSpell",
                            *GoldTypeEnglishSong = "EnglishSong",
                            *GoldTypeEnglishWordCard = "EnglishWordCard";

bool IsValidPhoneNumber(std::string_view phoneNumber);
bool IsValidCodeNumber(std::string_view input);       // as it comes by text message
std::string ReturnPhoneNO(std::string_view phoneNo);  // without its middle digits
std::string GetChineseNum(int num);                   // up to 30, else empty

bool DeleteAllFile(const std::string& DeletePath);  // all in it, not the folder, which is made if missing
std::string AddFileProtocol(std::string_view path);
std::string SetTextColor(std::string_view color, std::string_view text);  // "FF7F6B"

void GoAppStore(const std::string& packageName, const std::string& url);
// True when the device shows the page; only some do.
bool JumpBrowser(const std::string& url, bool isJubao = false);

bool IsActivityEnable();   // the server offers activities
bool EnablePlayBgAudio();  // the settings allow music
inline int GetCategory(int levelId) { return levelId < 6 ? 1 : levelId < 11 ? 2 : levelId < 16 ? 3 : 4; }
inline std::string GetPlaceholder() { return "Sprites/Common/placeholder"; }
inline std::string GetLevelPlaceholder() { return "Sprites/Common/levelplaceholder"; }
inline bool IsShowMoreAppDialog() { return false; }
inline bool IsIosAuditing() { return false; }

}  // namespace ApplicationUtil

namespace ApplicationUtilSpell {
using ApplicationUtil::GetCategory, ApplicationUtil::GetLevelPlaceholder, ApplicationUtil::GetPlaceholder,
    ApplicationUtil::IsIosAuditing;
inline std::string GetChineseNum(int num) { return num > 20 ? "" : ApplicationUtil::GetChineseNum(num); }
}  // namespace ApplicationUtilSpell

}  // namespace sprout
