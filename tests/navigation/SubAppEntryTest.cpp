/*
 * Checks that a move to another sub-app happens completely or leaves the former one as it was.
 * Enter calls EnterSubApp, and the target's enter hook hands the test a shared SubAppEntry, which
 * the test later ends with Succeed, Fail or by releasing it. Callbacks append words to events and
 * the clocks append letters, so order and number can be compared as text.
 */
#include "navigation/SubAppEntry.h"

#include "accounts/Membership.h"
#include "platform/PreferenceKeys.h"
#include "tests/ServedTest.h"
#include "tests/platform/TestSubApp.h"
#include "ui/GameManager.h"
#include "ui/PlayTime.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

// Notes its calls as letters: "bp" means that play time was begun once and then paused once.
struct NotingClock : PlayTime {
  void BeginPlay() override { calls += 'b'; }
  void PausePlay() override { calls += 'p'; }
  std::string calls;
};

// The child is in the English sub-app and opens the mathematics sub-app.
class SubAppEntryTest : public ServedTest {
 protected:
  SubAppEntryTest() {
    from.clock = &fromClock;
    to.clock = &toClock;
    to.enter = [this](auto begun) { entry = begun; };
    to.openHome = [this] { events += "home "; };
    SwitchTo(AppType::English, UiChange::Always);
    RunFrame(0.1);
    manager = &GameManager::Instance();
    UserDefaultKey::MainNewScenePageIndex.Set(1);
  }
  ~SubAppEntryTest() override { World::Clear(); }

  void Enter() {
    EnterSubApp(AppType::Math,
                {.openPage = [this] { events += "page "; },
                 .failed = [this](const std::string& message) { events += "failed:" + message; }});
  }
  void ExpectAllAsItWas() {
    // A frame runs first, so that a change which was only scheduled would show up in the checks
    // below.
    RunFrame(0.1);
    EXPECT_EQ(LevelSceneHelper::appType, AppType::English);
    EXPECT_TRUE(manager) << "the same boxes, in the same look";
    EXPECT_EQ(fromClock.calls, "b");
    EXPECT_EQ(toClock.calls, "");
    EXPECT_EQ(UserDefaultKey::MainNewScenePageIndex.Get(), 1);
  }

  NotingClock fromClock, toClock;
  TestSubApp from{AppType::English}, to{AppType::Math};
  Ref<GameManager> manager;
  std::shared_ptr<SubAppEntry> entry;
  std::string events;
};

TEST_F(SubAppEntryTest, LogsInThenChangesLookAndClockAndOpensTheTarget) {
  Enter();
  EXPECT_EQ(LevelSceneHelper::appType, AppType::Math);
  entry->LogIn(MathUserDal(), MathMembership, [this] { entry->Succeed(); });
  ASSERT_TRUE(Await([&] { return !events.empty(); }));
  RunFrame(0.1);
  EXPECT_EQ(events, "page ");
  EXPECT_TRUE(MathMembership.IsLogin());
  EXPECT_EQ(GameManager::Instance().app, AppType::Math);
  EXPECT_EQ(fromClock.calls, "bp");
  EXPECT_EQ(toClock.calls, "b");
  EXPECT_EQ(UserDefaultKey::MainNewScenePageIndex.Get(), 4);

  // Without an openPage callback, success opens the home page of the target instead, which appends
  // "home " to the earlier "page ".
  EnterSubApp(AppType::Math);
  entry->Succeed();
  EXPECT_EQ(events, "page home ");
}

TEST_F(SubAppEntryTest, AFailureDoesNotChangeTheFormerSubApp) {
  Enter();
  RunFrame(0.1);
  // An empty message is replaced by the general network text. The Succeed that follows must have
  // no effect, because the entry has already ended.
  entry->Fail({});
  entry->Succeed();
  EXPECT_EQ(events, "failed:网络异常，请重试！");
  ExpectAllAsItWas();

  Enter();
  entry.reset();  // the login to the mathematics sub-app ends without any answer
  ExpectAllAsItWas();
}

TEST_F(SubAppEntryTest, RunsOneAtATimeAndStopsWhenTheChildGoesElsewhere) {
  Enter();
  auto first = entry;
  Enter();
  // The enter hook overwrites entry whenever it runs. The same pointer therefore shows that the
  // second Enter started nothing while the first was still open.
  EXPECT_EQ(entry, first);
  SwitchTo(AppType::Chinese);
  // The child is already in the Chinese sub-app, so this late success must neither open a page nor
  // switch to mathematics.
  entry->Succeed();
  EXPECT_EQ(events, "");
  EXPECT_EQ(LevelSceneHelper::appType, AppType::Chinese);
}

}  // namespace
}  // namespace sprout
