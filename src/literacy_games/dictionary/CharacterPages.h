#pragma once
// Splits the Chinese characters of the course into six pages of 200, for the dictionary and for the screen on
// which parents skip known characters.
#include <vector>

#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout::CharacterPages {

using Characters = std::vector<ChineseDictionaryData>;
inline constexpr int Count = 6, Size = 200, PerRow = 5;
// In the dictionary, a cell after each row of characters shows how many characters there are up to there: 5,
// 10, 15 and so on. The records of these cells have one of these texts in place of a character: "!" in search
// results, otherwise "!!".
inline constexpr const char *IndexWord = "!!", *SearchIndexWord = "!";

int PageOf(int wordId);
// A character's position on its page, from 0 (top) to 1 (end).
float ShareOf(int wordId);
// Returns the characters of a page; empty if there is no such page.
Characters Page(const Characters& all, int page);
// Inserts a cell after each row of characters, which shows how many characters there are up to there.
Characters WithIndex(const Characters& page, int dataIndex, bool isSearch);

// Returns the id of the character that the child learns next; one more than the last id if all are known.
int StudyingWordId();

}  // namespace sprout::CharacterPages
