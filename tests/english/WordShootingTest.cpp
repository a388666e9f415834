/*
 * Checks three rules of the word shooting game: how words are dealt to the monsters, where a
 * monster comes back, and in which order missed words return.
 */
#include <gtest/gtest.h>

#include <set>

#include "english/word_shooting/game/MonsterManager.h"
#include "english/word_shooting/game/MonsterMove.h"

namespace sprout::ZazariZuvi {
namespace {

TEST(WordShooting, EveryWordAppearsBeforeAnyRepeats) {
  for (int words : {1, 3, 4, 10, 12}) {
    const std::vector<int> dealt = DealWords(words, MonsterCount);
    ASSERT_EQ(std::ssize(dealt), MonsterCount);
    // Cuts the deal into passes of `words` entries, the last of which may be shorter. A set drops
    // duplicates, so it has `count` members only if no word repeats within the pass.
    for (int from = 0; from < MonsterCount; from += words) {
      const int count = std::min(words, MonsterCount - from);
      const std::set<int> pass(dealt.begin() + from, dealt.begin() + from + count);
      EXPECT_EQ(std::ssize(pass), count) << words;
      EXPECT_LT(*pass.rbegin(), words);
    }
  }
}

TEST(WordShooting, MonstersComeBackOutOfSight) {
  constexpr float Spawn = 9, Spacing = 3;
  EXPECT_FLOAT_EQ(ComebackX(6, Spawn, 20, Spacing), 24.3f);
  EXPECT_EQ(ComebackX(7, Spawn, 20, Spacing), Spawn);
  EXPECT_EQ(ComebackX(6, Spawn, -5, Spacing), Spawn);  // even the last monster of the row has passed the hero
}

TEST(WordShooting, MissedWordsComeBackInTheirOrder) {
  TextureManager words;
  // 3 goes in before 1, so sorting upwards or taking the newest first would both fail here.
  words.Recovery(3);
  words.Recovery(1);
  EXPECT_EQ(words.PushRecoveryItem(), 3);
  EXPECT_EQ(words.PushRecoveryItem(), 1);
  EXPECT_TRUE(words.IsEmpty());
}

}  // namespace
}  // namespace sprout::ZazariZuvi
