#pragma once
// Splits the Chinese characters of the course into six pages of 200, for the dictionary and for the screen on
// which parents skip known characters.
#include <vector>

#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout::CharacterPages {

using Characters = std::vector<ChineseDictionaryData>;
inline constexpr int Count = 6, Size = 200, PerRow = 5;
// Some cells of the dictionary show a running number instead of a character. Their records have one of these
// texts as `word`: "!" in search results, otherwise "!!".
inline constexpr const char *IndexWord = "!!", *SearchIndexWord = "!";

int PageOf(int wordId);
// A character's position on its page, from 0 (top) to 1 (end).
float ShareOf(int wordId);
// Returns the characters of a page; empty if there is no such page.
Characters Page(const Characters& all, int page);
// Inserts a cell with the running number after each row of characters, and after the last character.
Characters WithIndex(const Characters& page, int dataIndex, bool isSearch);

// Returns the id of the character that the child learns next; one more than the last id if all are known.
int StudyingWordId();

}  // namespace sprout::CharacterPages
