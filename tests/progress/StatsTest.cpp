/*
 * Checks which reports about a learner's actions are sent and what their addresses contain. The
 * active AppType decides whose ID is reported and whether a click is reported at all. The test
 * triggers reports through the services and then compares the addresses that were requested.
 */
#include "progress/stats/StatsService.h"

#include "platform/PreferenceKeys.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

class StatsTest : public ApiTest {
 protected:
  StatsTest() {
    SetLogLevel(LogKind::Warning);
    UserDefaultKey::UserId.Set(7);
    EnglishUserDefaultKey::UserId.Set(8);
  }
  ~StatsTest() override { SetLogLevel(LogKind::Info); }
  // The last report, without the fields that the client adds, or an empty text.
  std::string Reported(std::string_view path) {
    AwaitAll();
    auto reports = AskedFor(path);
    if (reports.empty()) return "";
    const std::string& target = reports.back().target;
    // Without a question mark, find returns npos, and npos + 1 wraps to 0, so the whole address is
    // kept. If "&time" is missing, the length is so large that substr takes the rest.
    const size_t from = target.find('?') + 1;
    return target.substr(from, target.find("&time", from) - from);
  }
};

TEST_F(StatsTest, ContainLearnerActionAndScene) {
  StatsService& stats = StatsService::getInstance();
  stats.ModuleClick(StatsService::Dictionary);
  EXPECT_TRUE(Reported("module-click").starts_with("main_module=word&sn=0&sub_module=&user_id=7"))
      << Reported("module-click");
  LevelSceneHelper::appType = AppType::English;
  stats.ModuleClick(StatsService::Setting);
  EXPECT_TRUE(Reported("module-click").starts_with("main_module=setting&sn=0&sub_module=&user_id=8"));
  for (AppType silent : {AppType::Spell, AppType::Knowledge}) {
    LevelSceneHelper::appType = silent;
    stats.ModuleClick(StatsService::Setting);
  }
  EnglishStatsService::getInstance().ModuleClick(StatsModule::Book, 3, StatsSubModule::BookFollowRead);
  EXPECT_TRUE(Reported("module-click").starts_with("main_module=book&sn=3&sub_module=follow_read&user_id=8"));
  // Dictionary, setting and book make three. The two clicks in the silent types have added
  // nothing.
  EXPECT_EQ(AskedFor("module-click").size(), 3u);

  LevelSceneHelper::appType = AppType::Chinese;
  stats.ModuleSkin(12, LessonType::Write);
  EXPECT_TRUE(Reported("module-skip").starts_with("user_id=7&scene_id=12&type=write&ver=1.0"));
  UserDefaultKey::UserId.Set(0);
  stats.ModuleClick(StatsService::Main);
  stats.ModuleProgress(6, LessonType::Exam);
  EXPECT_TRUE(Reported("module-progress").starts_with("user_id=0&scene_id=6&type=test&ver=1.0"));
  // Still three: without a learner, a click is not reported, while progress is reported with the
  // ID 0.
  EXPECT_EQ(AskedFor("module-click").size(), 3u);
}

}  // namespace
}  // namespace sprout
