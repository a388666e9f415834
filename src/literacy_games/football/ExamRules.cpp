/*
 * Picks the cards for a question, grades the test and turns the answers into progress records,
 * using only its arguments and chance. CardsFor leaves out one character and lets CheckTY look at
 * each remaining card; CheckTY swaps cards that sound alike for characters offered by
 * Replacements.
 */
#include "literacy_games/football/ExamRules.h"

#include <algorithm>

#include "engine/core/Clock.h"

namespace sprout::ExamRules {
namespace {

// Returns a view into tyWords, valid only as long as that list is unchanged. The first group with
// the character counts; without one the view is empty.
std::string_view GroupOf(const Word& word, std::span<const std::string> tyWords) {
  auto found =
      std::ranges::find_if(tyWords, [&](auto& group) { return group.find(word.word) != group.npos; });
  return found == tyWords.end() ? std::string_view() : *found;
}

bool IsIn(const Word& word, std::string_view group) { return group.find(word.word) != group.npos; }

WordList Replacements(const WordList& cards, std::span<const std::string> tyWords,
                      const WordList& dictionary) {
  // Joins the cards and their groups into one text, so a single search rules out both repeated
  // characters and ones that sound like a card.
  std::string taken;
  for (const Word& card : cards) taken.append(card.word).append(GroupOf(card, tyWords));
  WordList fitting;
  std::ranges::copy_if(dictionary, std::back_inserter(fitting),
                       [&](auto& word) { return !IsIn(word, taken); });
  return fitting;
}

void CheckTY(WordList& cards, size_t position, const Word& question, std::span<const std::string> tyWords,
             const WordList& dictionary) {
  const std::string_view group = GroupOf(cards[position], tyWords);
  // The card itself is in its group, so a clash needs two. An empty group contains no card and
  // ends here as well.
  if (std::ranges::count_if(cards, [&](auto& card) { return IsIn(card, group); }) < 2) return;
  // The card replaced may be the one at `position` or another, but not the question, which must
  // stay answerable. If the dictionary offers no replacement, the cards stay as they are.
  auto twin = std::ranges::find_if(
      cards, [&](auto& card) { return IsIn(card, group) && card.word != question.word; });
  const WordList fitting = Replacements(cards, tyWords, dictionary);
  if (twin != cards.end() && !fitting.empty()) *twin = fitting[Chance::Int(0, int(fitting.size()))];
}

}  // namespace

WordList RandomList(WordList words) {
  Chance::Shuffle(words);
  return words;
}

// Returns one card fewer than wordDatas, which must not be empty: five characters give four cards.
// The one left out differs from the question if possible.
WordList CardsFor(const Word& question, const WordList& wordDatas, std::span<const std::string> tyWords,
                  const WordList& dictionary) {
  WordList cards = RandomList(wordDatas);
  auto spare = std::ranges::find_if(cards, [&](auto& card) { return card.word != question.word; });
  cards.erase(spare == cards.end() ? cards.begin() : spare);
  for (size_t position = 0; position < cards.size(); ++position)
    CheckTY(cards, position, question, tyWords, dictionary);
  return cards;
}

Grade GradeOf(int wrong, int questions) {
  // `questions` must not be 0. Three wrong answers out of ten give a score of 70, which is good
  // and shown as 80 beaten; two out of five give 60, which is not good and shown as 50.
  const int score = 100 - 100 * wrong / questions;
  return {score, score == 100 ? 100 : score >= 70 ? 80 : score >= 50 ? 50 : 10, score >= 70};
}

std::vector<ChineseDictionaryUserInfo> RecordsOf(const WordList& wordDatas,
                                                 const std::map<int, int>& worngDict, int userId) {
  std::vector<ChineseDictionaryUserInfo> records;
  // Misses come first, so that the loop below skips their characters. One missed at question 2 but
  // right at question 7 thus stays LearningCharacter; one missed twice gets two equal records.
  for (auto& [number, wordId] : worngDict)
    records.push_back({.wordId = wordId, .status = LearningCharacter, .userId = userId});
  for (const Word& word : wordDatas)
    if (std::ranges::count(records, word.wordId, &ChineseDictionaryUserInfo::wordId) == 0)
      records.push_back({word.wordId, MasteredCharacter, userId, 1, 1, 1, 1});
  return records;
}

}  // namespace sprout::ExamRules
