/*
 * Holds constants only: the coin amounts and the texts that identify what the coins are given for.
 */
#pragma once
// The names of the achievements for which a child gets coins, and the two rewards, in coins, that most
// achievements give.

namespace sprout::ApplicationUtil {

// The digits at the end of each name repeat its value, so a different amount needs a new name.
inline constexpr int GoldNum20 = 20, GoldNum05 = 5;
// Each text equals the name of its constant without "GoldType". The star belongs to a single name
// and must be repeated for each new entry; without it, the entry would be one character. These are
// plain pointers, so == between two of them compares addresses; compare the contents through
// std::string_view.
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

}  // namespace sprout::ApplicationUtil
