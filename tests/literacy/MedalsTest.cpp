#include "engine/core/World.h"
#include "literacy/map/LevelService.h"
#include "literacy/medals/TrophyAnimationController.h"
#include "tests/ServedTest.h"

namespace sprout {
namespace {

using Medals = TrophyAnimationController;
using MedalsTest = ServedTest;

TEST(Medals, DependOnTheNumberOfLearnedLevels) {
  for (auto [count, id] : {std::pair{0, 0}, {1, 0}, {2, 1}, {4, 1}, {5, 2}, {12, 3}, {599, 9}, {1200, 10}})
    EXPECT_EQ(Medals::GetId(count), id) << count;
}

TEST_F(MedalsTest, AreRestoredFromTheServerUntilTheCourseIsReset) {
  auto fetch = [] {
    Medals::TrophyGetServerCache::IRequestServer();
    Settle();
  };
  LogIn();
  Medals::SetCache(3);
  Settle();
  TrophyManager::DeleteAllKey();

  server->Fail(ServerFailure::ErrorPage, "medal-status/list");
  fetch();
  EXPECT_FALSE(Medals::TrophyGetServerCache::GetFirstSync());
  StartAgain();
  fetch();
  EXPECT_TRUE(Medals::GetCache(3));
  EXPECT_FALSE(Medals::GetCache(2));

  TrophyManager::DeleteCache();
  Settle();
  fetch();
  EXPECT_TRUE(Medals::TrophyGetServerCache::GetFirstSync());
  EXPECT_FALSE(Medals::GetCache(3));
}

using LevelServiceTest = DeviceTest;
TEST_F(LevelServiceTest, ReadsItsFileWhenMemoryHasNoLevels) {
  EXPECT_FALSE(LevelService::getInstance().GetInfo(7, 2));
  LevelService::getInstance().SetList({{7, 2, "田"}}, 2);
  LevelService::DestoryInstance();
  LevelService::getInstance().SetList({}, 2);
  const auto level = LevelService::getInstance().GetInfo(7, 2);
  ASSERT_TRUE(level);
  EXPECT_EQ(level->LevelName, "田");
  LevelService::DestoryInstance();
}

}  // namespace
}  // namespace sprout
