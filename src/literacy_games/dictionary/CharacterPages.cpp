/*
 * Does the arithmetic between character ids, which start at 1, and pages and cells, which start at
 * 0.
 */
#include "literacy_games/dictionary/CharacterPages.h"

#include "progress/stores/StudyProgressService.h"

namespace sprout::CharacterPages {

// Id 200 is still on page 0, and 201 starts page 1. The limit keeps 1201, which StudyingWordId
// returns when nothing is left to learn, on the last page.
int PageOf(int wordId) { return std::clamp((wordId - 1) / Size, 0, Count - 1); }

float ShareOf(int wordId) { return float(wordId - Size * PageOf(wordId)) / Size; }

Characters Page(const Characters& all, int page) {
  const int count = static_cast<int>(all.size());
  if (page < 0 || page >= Count || page * Size >= count) return {};
  return {all.begin() + page * Size, all.begin() + std::min((page + 1) * Size, count)};
}

Characters WithIndex(const Characters& page, int dataIndex, bool isSearch) {
  Characters cells;
  for (int i = 1, count = static_cast<int>(page.size()); i <= count; ++i) {
    cells.push_back(page[i - 1]);
    // A row ends after five characters or at the end of the page.
    if (i % PerRow != 0 && i != count) continue;
    const int rows = (i + PerRow - 1) / PerRow;
    // A short last row is counted as full: on the second page, seven characters get the numbers
    // 205 and 210.
    cells.push_back({.word = isSearch ? SearchIndexWord : IndexWord, .levelId = dataIndex + rows * PerRow});
  }
  return cells;
}

int StudyingWordId() {
  const int word =
      StudyProgressService::TaughtCharacter(StudyProgressService::getInstance().StudyingLevel(0));
  return word > 0 ? word : Count * Size + 1;
}

}  // namespace sprout::CharacterPages
