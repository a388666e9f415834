#include <gtest/gtest.h>

#include "literacy/map/ItemListData.h"
#include "literacy/map/LevelRules.h"

namespace sprout {
namespace {

TEST(MayOpen, FollowsTheFirstRuleThatFits) {
  using enum LevelAnswer;
  struct {
    const char* what;
    LevelRequest request;
    LevelAnswer answer;
  } cases[] = {
      {"a known character", {.level = 1, .isKnown = true}, Known},
      {"the first level in any case",
       {.level = 1, .isReleased = false, .learnsInOrder = true, .limit = 1, .doneToday = 9},
       Open},
      {"not made yet", {.level = 40, .isReleased = false, .studying = 9}, NotReleased},
      {"out of order", {.level = 7, .studying = 2, .learnsInOrder = true}, NotYet},
      {"in order", {.level = 2, .studying = 2, .learnsInOrder = true}, Open},
      {"in any order", {.level = 7, .studying = 2}, Open},
      {"the fifth", {.level = 9, .studying = 9, .limit = 1, .doneToday = 4}, Open},
      {"the sixth", {.level = 9, .studying = 9, .limit = 1, .doneToday = 5}, EnoughForToday},
      {"the sixth of ten", {.level = 9, .studying = 9, .limit = 2, .doneToday = 5}, Open},
      {"the eleventh", {.level = 9, .studying = 9, .limit = 2, .doneToday = 10}, EnoughForToday},
      {"an unknown setting", {.level = 9, .studying = 9, .limit = 3, .doneToday = 50}, Open},
      {"once more", {.level = 8, .isLearned = true, .studying = 9, .limit = 1, .doneToday = 5}, Open},
      {"a test", {.level = 12, .isTest = true, .studying = 9, .limit = 1, .doneToday = 5}, Open},
  };
  for (auto& [what, request, answer] : cases) EXPECT_EQ(MayOpen(request), answer) << what;
}

TEST(MapPages, BelongToThreeStages) {
  for (auto [level, page] :
       {std::pair{-1, 0}, {0, 0}, {120, 0}, {121, 1}, {240, 1}, {241, 2}, {1440, 11}, {1441, 0}})
    EXPECT_EQ(MapPages::OfLevel(level), page) << level;
  for (int page = 0; page < MapPages::Count; ++page) {
    int stage = MapPages::Stage(page), first = MapPages::FirstOfStage(stage);
    EXPECT_LE(first, page);
    EXPECT_LT(page, first + MapPages::LengthOfStage(stage)) << page;
  }
  EXPECT_EQ(std::string(MapPages::GetPageLeveleNum(1)), "100-200");
  EXPECT_EQ(std::string(MapPages::GetPageLeveleNum(12)), "1-100");
}

TEST(ItemListData, PlacesAllLevelsWithinThePage) {
  using namespace ItemListData;
  struct {
    int page;
    bool isPad;
    const Places* places;
    float low, high;
  } cases[] = {{0, false, &vItemPosList, -19, 14},           {4, false, &vCurrencyItemPosList, -19, 14},
               {11, false, &vCurrencyItemPosList2, -22, 10}, {3, false, &vCurrencyItemPosList3, -23, 10},
               {12, false, &vCurrencyItemPosList3, -23, 10}, {0, true, &vItemPosListPad, -16, 13},
               {1, true, &vCurrencyItemPosListPad, -24, 6},  {2, true, &vCurrencyItemPosListPad2, -26, 6},
               {9, true, &vCurrencyItemPosListPad3, -24, 6}};
  for (auto& [page, isPad, places, low, high] : cases) {
    EXPECT_EQ(&OfPage(page, isPad), places) << page;
    EXPECT_FLOAT_EQ((*places)[0].x, -1360);
    EXPECT_NEAR((*places)[99].x, 14400.8f, 0.01f);
    auto [lowest, highest] =
        std::minmax_element(places->begin(), places->begin() + 100, [](Vec3 a, Vec3 b) { return a.y < b.y; });
    EXPECT_EQ(lowest->y, low) << page << isPad;
    EXPECT_EQ(highest->y, high) << page << isPad;
    for (int k = 1; k < 100; ++k)
      EXPECT_LE(std::abs((*places)[k].y - (*places)[k - 1].y), 13) << page << " " << k;
  }
}

}  // namespace
}  // namespace sprout
