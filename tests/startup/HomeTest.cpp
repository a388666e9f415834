// The app centre on different devices.
#include "accounts/Membership.h"
#include "accounts/consent/PlainDialogs.h"
#include "engine/core/World.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Window.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/ScrollView.h"
#include "navigation/SubAppEntry.h"
#include "platform/PreferenceKeys.h"
#include "startup/home/OtherHomes.h"
#include "tests/net/ApiTest.h"
#include "tests/platform/TestSubApp.h"

#include <list>

namespace sprout {
namespace {

class HomeTest : public ApiTest {
 protected:
  HomeTest() {
    Folders::Set("build/assets", folder / "data");
    UserDefaultKey::MainNewSceneMask.Set(1);
  }
  ~HomeTest() override {
    FinishRequests();
    FinishWorkers();
    World::Clear();
  }
  HomeScreen& Open(std::string_view scene) {
    Scenes::Load(scene);
    HomeScreen* home = nullptr;
    if (!PassUntil([&] { return Scenes::ActiveName() == scene && (home = FindFirst<HomeScreen>()); }))
      throw std::runtime_error(fmt::format("{} has not opened", scene));
    Pass(0.1);
    return *home;
  }
  void Pass(double seconds) {
    for (; seconds > 0; seconds -= 0.05) {
      FinishWorkers();  // a button reacts after its sound has been loaded and played
      RunFrame(0.05);
    }
  }
  bool Called(std::string_view method) const {
    return std::ranges::any_of(device->calls, [&](auto& call) { return call.method == method; });
  }
  // Replaces a sub-app by one that only records that it was entered.
  void BuildDoor(AppType app) {
    doors.emplace_back(app).enter = [this, app](auto entry) {
      entered.push_back(app);
      entry->Succeed();
    };
  }
  std::list<TestSubApp> doors;
  std::vector<AppType> entered;
};

}  // namespace

TEST_F(HomeTest, ShowsAGuideAtTheFirstVisitAndHandlesOneTapAtATime) {
  UserDefaultKey::MainNewSceneMask.Set(0);
  BuildDoor(AppType::Math);
  HomeScreen& home = Open("MainNewScene");
  auto* view = FindFirst<ScrollView>();
  EXPECT_TRUE(FindObject("mask"));
  EXPECT_FALSE(view->horizontal);
  EXPECT_EQ(UserDefaultKey::TimeLimit.Get(), 30);

  home.OnClickBtn("right");
  Pass(0.4);
  EXPECT_FALSE(FindObject("mask"));
  EXPECT_TRUE(view->horizontal);
  Pass(1);
  EXPECT_FALSE(FindObject("finger"));  // the tap has ended the greeting
  home.OnClickBtn("zozid");            // after a tap on an arrow, the next button reacts without a pause
  home.OnClickBtn("zozid");
  Pass(0.4);
  EXPECT_EQ(entered, std::vector{AppType::Math});
  EXPECT_EQ(UserDefaultKey::MainNewScenePageIndex.Get(), 4);
}

TEST_F(HomeTest, StopsAtTheFirstPageAndDoesNotStoreThePage) {
  UserDefaultKey::MainNewScenePageIndex.Set(1);
  HomeScreen& home = Open("MainNewScene");
  EXPECT_FALSE(FindObject("toLeft"));
  home.OnClickBtn("left");
  Pass(0.4);
  EXPECT_TRUE(FindObject("names/english/present"));
  home.OnClickBottonBtn(4);
  Pass(0.1);
  EXPECT_TRUE(FindObject("names/knowledge/present"));
  EXPECT_FALSE(FindObject("toRight"));
  EXPECT_EQ(UserDefaultKey::MainNewScenePageIndex.Get(), 1);
}

TEST_F(HomeTest, AFurtherSubAppGetsAnIsland) {
  HomeScreen& home = Open("MainNewScene");
  home.AddIsland({.word = "math", .buttons = {"music"}, .island = {.caption = "音乐", .color = "english"}});
  Object* island = FindObject("Content")->Child(5);
  EXPECT_TRUE(island->GetBelow<Armature>(true));
  EXPECT_EQ(FindObject("names")->Child(5)->GetBelow<Text>(true)->text, "音乐");
}

TEST_F(HomeTest, APartnersAccountOnTooManyDevicesOpensOnlySomeSubApps) {
  device->answers["GetUmConfigTag"] = "CorbalentZx";
  replies["/user/login-by-guest"] =
      R"({"err_code":0,"data":{"user_id":7,"user_token":"t","too_many_device":1}})";
  BuildDoor(AppType::Math);
  HomeScreen& home = Open("MainNewSceneKDV");
  EXPECT_TRUE(Await([] {
    RunFrame(0.01);
    return FindFirst<KdvTooMany>() != nullptr;
  }));
  home.OnClickBtn("zozid");
  // A tap locks the buttons for a while, and longer if the animated pointing finger appears meanwhile.
  Pass(5);
  EXPECT_TRUE(entered.empty());
  home.OnClickBtn("song");
  Pass(0.4);
  EXPECT_TRUE(Called("GoToScore"));
}

TEST_F(HomeTest, InOneStoreAnEditionOpensOnlyItsOwnSubApp) {
  device->answers["GetUmConfigTag"] = "Huawei";
  device->package = "com.wuj.pinying";
  for (AppType app : {AppType::Spell, AppType::Math}) BuildDoor(app);
  HomeScreen& home = Open("PinYinMainNewScene");
  home.OnClickBtn("zozid");
  // A tap locks the buttons for a while, and longer if the animated pointing finger appears meanwhile.
  Pass(5);
  home.OnClickBtn("pinyin");
  Pass(0.4);
  EXPECT_EQ(entered, std::vector{AppType::Spell});
}

}  // namespace sprout
