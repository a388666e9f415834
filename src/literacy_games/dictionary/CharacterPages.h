#pragma once
// Splits the course's characters into six pages of 200 for the dictionary and the skip screen.
#include <vector>

#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout::CharacterPages {

using Characters = std::vector<ChineseDictionaryData>;
inline constexpr int Count = 6, Size = 200, PerRow = 5;
// A placeholder record shows a row's number in place of a character. Its `word` is one of these texts; the
// second one is used in search results.
inline constexpr const char *IndexWord = "!!", *SearchIndexWord = "!";

int PageOf(int wordId);
float ShareOf(int wordId);                         // the character's position on its page, from 0 (top) to 1
Characters Page(const Characters& all, int page);  // the characters of a page; empty if there is no such page
// Inserts a placeholder with the running number after each row, and directly after the last character.
Characters WithIndex(const Characters& page, int dataIndex, bool isSearch);

int StudyingWordId();  // the character that is learned next; one past the last if all are known

}  // namespace sprout::CharacterPages
