#pragma once
// The rules of the character test: its words, the cards of a turn, and what its answers are worth.
#include <map>
#include <span>
#include <string>
#include <vector>

#include "platform/PreferenceKey.h"
#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout::ExamRules {

inline constexpr int Words = 5, Cards = 4;
// The ids that were chosen, each followed by a space. Without it the test asks about the last levels.
inline constexpr PreferenceKey<std::string> SelectedWords{{"exam_select_word_id"}};

using Word = ChineseDictionaryInfo;
using WordList = std::vector<Word>;

WordList RandomList(WordList words);

// Four of the words with the question among them. One that sounds like another card gives way to a character
// of the dictionary that sounds like none of them, as far as there is one.
WordList CardsFor(const Word& question, const WordList& wordDatas, std::span<const std::string> tyWords,
                  const WordList& dictionary);

struct Grade {
  int score;   // percent
  int beaten;  // the figure in the words of praise
  bool isGood;
};
Grade GradeOf(int wrong, int questions);

// `worngDict`: the character of each question that was missed. Those are being learned, the others mastered.
std::vector<ChineseDictionaryUserInfo> RecordsOf(const WordList& wordDatas,
                                                 const std::map<int, int>& worngDict, int userId);

}  // namespace sprout::ExamRules
