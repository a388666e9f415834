#pragma once
// The rules of the literacy character test: which characters it asks for, which cards it shows, and how it
// scores the answers.
#include <map>
#include <span>
#include <string>
#include <vector>

#include "platform/PreferenceKey.h"
#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout::ExamRules {

inline constexpr int Words = 5, Cards = 4;
// The ids of the characters that were chosen for the test, stored on the device and separated by spaces. If
// there are none, the test uses the characters of the five levels that the child completed last.
inline constexpr PreferenceKey<std::string> SelectedWords{{"exam_select_word_id"}};

using Word = ChineseDictionaryInfo;
using WordList = std::vector<Word>;

WordList RandomList(WordList words);

// Picks the characters for the four cards of a question, including the right one. If two of them sound alike,
// one is replaced by a character from the dictionary that sounds like none of the others, if there is one.
WordList CardsFor(const Word& question, const WordList& wordDatas, std::span<const std::string> tyWords,
                  const WordList& dictionary);

struct Grade {
  int score;   // percentage of right answers
  int beaten;  // the percentage in the praise "better than … % of all children"
  bool isGood;
};
Grade GradeOf(int wrong, int questions);

// Returns the learner's new progress after a test: characters in `worngDict` were answered wrongly and are
// marked as being learned, the others as mastered.
std::vector<ChineseDictionaryUserInfo> RecordsOf(const WordList& wordDatas,
                                                 const std::map<int, int>& worngDict, int userId);

}  // namespace sprout::ExamRules
