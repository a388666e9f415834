#pragma once
// The rules of the character test: which characters and cards it shows, and how answers are scored.
#include <map>
#include <span>
#include <string>
#include <vector>

#include "platform/PreferenceKey.h"
#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout::ExamRules {

inline constexpr int Words = 5, Cards = 4;
// The ids of the chosen characters, separated by spaces. If it isn't set, the test uses the characters of the
// last levels.
inline constexpr PreferenceKey<std::string> SelectedWords{{"exam_select_word_id"}};

using Word = ChineseDictionaryInfo;
using WordList = std::vector<Word>;

WordList RandomList(WordList words);

// Picks four of the test's characters, including the one that is asked. If two cards sound alike, one is
// replaced by a character from the dictionary that sounds like no other card, if there is one.
WordList CardsFor(const Word& question, const WordList& wordDatas, std::span<const std::string> tyWords,
                  const WordList& dictionary);

struct Grade {
  int score;   // the share of right answers, in percent
  int beaten;  // "better than … % of all children", for the praise
  bool isGood;
};
Grade GradeOf(int wrong, int questions);

// `worngDict` has the wrong answers (see ExamGame). Their characters are marked as learning, the others as
// mastered.
std::vector<ChineseDictionaryUserInfo> RecordsOf(const WordList& wordDatas,
                                                 const std::map<int, int>& worngDict, int userId);

}  // namespace sprout::ExamRules
