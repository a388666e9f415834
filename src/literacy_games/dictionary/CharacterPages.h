#pragma once
// The dictionary and the skip screen show the course in six pages of 200 characters.
#include <vector>

#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout::CharacterPages {

using Characters = std::vector<ChineseDictionaryData>;
inline constexpr int Count = 6, Size = 200, PerRow = 5;
// The words of the records that stand for a row's running number; the second while a search result shows.
inline constexpr const char *IndexWord = "!!", *SearchIndexWord = "!";

int PageOf(int wordId);
float ShareOf(int wordId);                         // how far down its page it lies, from 0 to 1
Characters Page(const Characters& all, int page);  // empty when there is no such page
// Ends each row with its running number. A last row that is not full has its number right behind it.
Characters WithIndex(const Characters& page, int dataIndex, bool isSearch);

int StudyingWordId();  // of the level to study next; behind the last one when all are known

}  // namespace sprout::CharacterPages
