#include <gtest/gtest.h>

#include "engine/core/Json.h"
#include "literacy_games/dictionary/CharacterPages.h"
#include "literacy_games/training/TrainingRules.h"
#include "net/Reply.h"

namespace sprout {
namespace {

TEST(CharacterPages, HaveTwoHundredCharactersAndNumberedRows) {
  using namespace CharacterPages;
  for (auto [word, page] : {std::pair{0, 0}, {200, 0}, {201, 1}, {1000, 4}, {1001, 5}, {1439, 5}})
    EXPECT_EQ(PageOf(word), page) << word;
  EXPECT_FLOAT_EQ(ShareOf(250), 0.25f);

  const Characters course(1007, {.word = "字"});
  EXPECT_TRUE(Page(course, 6).empty());
  EXPECT_TRUE(Page(course, -1).empty());
  EXPECT_TRUE(Page({}, 0).empty());
  EXPECT_EQ(WithIndex(Page(course, 4), 800, false).size(), 240u);
  const Characters last = WithIndex(Page(course, 5), 1000, false);
  ASSERT_EQ(last.size(), 9u);
  EXPECT_EQ(last[5].word, "!!");
  EXPECT_EQ(last[5].levelId, 1005);
  EXPECT_EQ(last[8].levelId, 1010);
}

TEST(TrainingRules, ChoicesIncludeTheRightCharacterEvenInAShortLevel) {
  const TrainingRules::Characters five{{.wordId = 1, .word = "木"},
                                       {.wordId = 2, .word = "目"},
                                       {.wordId = 3, .word = "口"},
                                       {.wordId = 4, .word = "手"},
                                       {.wordId = 5, .word = "耳"}};
  for (int draw = 0; draw < 100; ++draw) {
    std::set<std::string> words;
    for (auto& choice : TrainingRules::DrawChoices(five, five[draw % 5], 2)) words.insert(choice.word);
    EXPECT_EQ(words.size(), 4u);
    EXPECT_TRUE(words.contains(five[draw % 5].word));
    EXPECT_FALSE(words.contains("木") && words.contains("目"));
  }
  EXPECT_EQ(TrainingRules::DrawChoices({five[0], five[1]}, five[0], 1).size(), 2u);
}

TEST(TrainingRules, AMissingResultDoesNotShiftTheOthers) {
  using namespace TrainingRules;
  const std::vector<TrainData> results{{.levelId = 20, .star = WithStar},
                                       {.levelId = 1, .star = WithoutStar}};
  EXPECT_EQ(ResultOf(results, 2), nullptr);
  EXPECT_EQ(ResultOf(results, 1), &results[1]);
  EXPECT_EQ(StarredLevels(results), std::set{20});
  EXPECT_EQ(NextLevel(results), 21);
  for (auto [level, group] : {std::pair{20, 0}, {21, 1}, {60, 1}, {61, 2}, {121, 2}})
    EXPECT_EQ(GroupOf(level), group) << level;
}

TEST(TrainingRules, ALevelWithoutMistakesEarnsALastingStar) {
  const TrainingRules::Characters two{{.wordId = 7, .word = "田"}, {.wordId = 3, .word = "水"}};
  EXPECT_EQ(TrainingRules::ResultOfPlay(1, NeverPlayed, two, {3, 7}).starStatus, WithStar);
  EXPECT_EQ(TrainingRules::ResultOfPlay(1, WithStar, two, {}).starStatus, WithStar);
  const TrainProgress play = TrainingRules::ResultOfPlay(1, WithoutStar, two, {3});
  EXPECT_EQ(play.starStatus, WithoutStar);
  EXPECT_EQ(JsonHelper::toJson(play.wordData), R"([{"word_id":7,"status":1},{"word_id":3,"status":2}])");
}

TEST(TrainData, ReadsWordsOnlyFromAValidList) {
  for (auto [words, count] : {std::pair{R"("[{\"word_id\":4,\"status\":2}]")", 1},
                              {R"([{"word_id":4}])", -1},
                              {R"("")", -1},
                              {R"("{}")", -1}}) {
    TrainData data;
    data.JsonMap(*ParseJson(fmt::format(R"({{"scene_id":3,"word_data":{}}})", words)));
    EXPECT_EQ(data.levelId, 3);
    EXPECT_EQ(data.words ? std::ssize(*data.words) : -1, count) << words;
  }
}

}  // namespace
}  // namespace sprout
