/*
 * Checks which card pictures belong to a letter, which cards are dealt for a word and which word
 * lists are accepted. The tests share no state and call the lookups and rules directly.
 */
#include <gtest/gtest.h>

#include "pinyin/spelling/AlphabeticList.h"
#include "pinyin/spelling/SpellingRules.h"

namespace sprout {
namespace {

TEST(PinyinSpelling, UnknownNamesShowTheCardA) {
  const AlphabeticList& cards = AlphabeticList::getInstance();
  EXPECT_EQ(cards.changeAlphabeticList("zh"), 44);
  // The number lookup does not know ü and falls back to card 1, while the picture lookup finds it
  // under v.
  EXPECT_EQ(cards.changeAlphabeticList("ü"), 1);
  EXPECT_EQ(cards.getImageContentByName("ü"), "Sprites/Spells/spell_v");
  EXPECT_EQ(cards.getImageContentByIndex(27), "Sprites/Spells/spell_a");
  EXPECT_EQ(cards.getRedImageByName("i"), "Sprites/Spells/spell_red_i_1");
  EXPECT_EQ(cards.getChooseImageContentByName("ang"), "Sprites/Spells/spell_a_1");
  EXPECT_EQ(cards.getChooseImageContentByIndex(40), "Sprites/Spells/spell_ang_1");
  // Index 0 gives no picture at all, unlike the unknown index 27 above, which shows a.
  EXPECT_FALSE(cards.getChooseImageContentByIndex(0));
}

TEST(PinyinSpelling, WrongCardsNeverRepeatTheWordsOwnLetters) {
  struct Case {
    std::vector<const char*> steps;
    std::array<int, 7> cards;
  };
  // Cards are numbers in the alphabet. Wrong cards count up from the second argument, 4, and skip
  // the word's own letters. For g, u, a the own cards 7, 21 and 1 take the last, fourth and first
  // place, and 4, 5, 6 and 8 fill the rest.
  for (const auto& [steps, cards] : std::vector<Case>{{{"e"}, {5, 4, 6, 7, 8, 9, 10}},
                                                      {{"d", "e"}, {5, 6, 7, 8, 9, 10, 4}},
                                                      {{"g", "u", "a"}, {1, 4, 5, 21, 6, 8, 7}},
                                                      {{"a", "b", "c", "d"}, {4, 5, 3, 2, 6, 1, 7}}}) {
    Word_Detail word;
    for (const char* step : steps) word.chooseSpells.push_back({step, "", 1});
    EXPECT_EQ(SpellingRules::Deal(word, 4), cards) << steps.size();
  }
  EXPECT_EQ(SpellingRules::SlotsFor(5), (std::vector{4, 1, 2, 3, 5}));
}

TEST(PinyinSpelling, AListThatCannotBeSolvedIsRefused) {
  auto isRead = [](int tone, int place, int count) {
    return bool(SpellingRules::ReadList(
        fmt::format(R"({{"words":[{{"tone":{},"tone_pos":{},"spells":[{{"spell":"e"}},{{"spell":"r"}}],)"
                    R"("chooseSpells":[{{"spell":"er","spell_count":{}}}]}}]}})",
                    tone, place, count)));
  };
  EXPECT_TRUE(isRead(3, 1, 2));
  // One value is spoiled at a time: a tone of 5, a tone place behind the two letters, and steps
  // that cover one letter of two.
  EXPECT_FALSE(isRead(5, 1, 2));
  EXPECT_FALSE(isRead(3, 3, 2));
  EXPECT_FALSE(isRead(3, 1, 1));
  for (const char* text : {"", "{}", R"({"words":[{"tone":1}]})"})
    EXPECT_FALSE(SpellingRules::ReadList(text)) << text;
}

}  // namespace
}  // namespace sprout
