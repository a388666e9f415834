#include <gtest/gtest.h>

#include <set>

#include "literacy_games/football/ExamRules.h"
#include "literacy_games/radicals/RadicalLists.h"
#include "literacy_games/test_levels/CardTurns.h"
#include "net/TestResults.h"

namespace sprout {
namespace {

ExamRules::WordList WordsOf(std::initializer_list<const char*> characters, int firstId) {
  ExamRules::WordList words;
  for (const char* character : characters) words.push_back({.wordId = firstId++, .word = character});
  return words;
}

TEST(ExamRules, NoTwoCardsSoundTheSame) {
  const auto words = WordsOf({"他", "她", "它", "木", "目"}, 1);
  const auto dictionary = WordsOf({"墓", "山", "水", "火", "作", "做"}, 6);
  const std::vector<std::string> groups{"他她它", "木目墓", "作做"};
  for (int round = 0; round < 200; ++round) {
    const auto& question = words[round % 5];
    const auto cards = ExamRules::CardsFor(question, words, groups, dictionary);
    ASSERT_EQ(cards.size(), 4u);
    EXPECT_EQ(std::ranges::count(cards, question.word, &ExamRules::Word::word), 1);
    for (auto& group : groups)
      EXPECT_LE(std::ranges::count_if(cards, [&](auto& card) { return group.find(card.word) != group.npos; }),
                1);
  }
  EXPECT_EQ(ExamRules::CardsFor(words[0], words, groups, words).size(), 4u) << "it ends when nothing fits";
}

TEST(ExamRules, GradesByTheNumberOfQuestions) {
  for (auto [wrong, questions, score, beaten] : std::vector<std::array<int, 4>>{{0, 5, 100, 100},
                                                                                {1, 5, 80, 80},
                                                                                {2, 5, 60, 50},
                                                                                {3, 5, 40, 10},
                                                                                {3, 10, 70, 80},
                                                                                {5, 10, 50, 50},
                                                                                {10, 10, 0, 10}}) {
    const auto grade = ExamRules::GradeOf(wrong, questions);
    EXPECT_EQ(grade.score, score);
    EXPECT_EQ(grade.beaten, beaten) << score;
    EXPECT_EQ(grade.isGood, beaten >= 80) << score;
  }
}

TEST(ExamRules, AWordWithAWrongAnswerDoesNotCountAsLearned) {
  std::vector<std::pair<int, int>> statuses;
  for (auto& row : ExamRules::RecordsOf(WordsOf({"日", "月", "水"}, 1), {{2, 2}, {7, 2}}, 42))
    statuses.emplace_back(row.wordId, row.status);
  EXPECT_EQ(statuses, (std::vector<std::pair<int, int>>{{2, 1}, {2, 1}, {1, 2}, {3, 2}}));
}

TEST(CardTurns, AskForEachWordOnceInEachPass) {
  const auto turns = DealCardTurns("10|x|5-0,5-1\n");
  ASSERT_TRUE(turns);
  std::set<int> targets[2];
  for (int i = 0; i < 10; ++i) {
    const CardTurn& turn = turns->at(i);
    targets[i / 5].insert(turn.target);
    EXPECT_TRUE(std::ranges::is_permutation(turn.layout, std::array{1, 2, 3, 4, 5}));
    EXPECT_EQ(turn.groupEnd, i < 5 ? 5 : 10);
    EXPECT_EQ(turn.hidesSpeaker, i >= 5);
  }
  for (auto& pass : targets) EXPECT_EQ(pass, (std::set{0, 1, 2, 3, 4}));
  for (const char* odd : {"", "10|x", "10|x|5-0", "6|x|6-0", "0|x|", "x|x|5-0"})
    EXPECT_FALSE(DealCardTurns(odd)) << odd;
}

TEST(RadicalListSet, SendsAllResultsBeforeTheCounts) {
  EXPECT_EQ(
      TestResults::ResultFields(std::array{1, 0}, std::array{3, 2}),
      (TextPairs{
          {"data[0][result]", "1"}, {"data[1][result]", "0"}, {"data[0][api]", "3"}, {"data[1][api]", "2"}}));
}

}  // namespace
}  // namespace sprout
