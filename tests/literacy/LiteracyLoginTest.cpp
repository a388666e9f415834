/*
 * Follows a login from the call that starts it to what the learner or a partner's screen gets to
 * see. The fixture prepares the server's replies and tiny scene files, and the tests wait with
 * PassUntil until a scene is active or a callback has run. Some go through the literacy login,
 * others through the partner's, which answers with a bool. The accounts of literacy and
 * mathematics are shared state that several tests set first and compare at the end.
 */
#include "literacy/login/LiteracyLogin.h"

#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "literacy/login/LoginRun.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "resources/lists/CacheTimes.h"
#include "resources/lists/ExamLists.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/MainDal.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

class LiteracyLoginTest : public ApiTest {
 protected:
  LiteracyLoginTest() {
    // An active scene with a known name lets a test see whether a login has replaced it.
    World::SetActive(World::Add("scene"));
    for (const char* scene : {"MainNewScene", "MainNewSceneKDV", "LoadingScene"})
      folder.Put(fmt::format("builtin/Scenes/{}.json", scene), R"({"objects":[{"name":"home"}]})");
    replies["/v1/user/login-by-guest"] = replies["/v1/user/login-by-sns"] = User(false);
    // One body answers all four lists, so its entry carries the fields of levels and of scenes
    // together.
    for (const char* list : {"scene-new/category", "scene-new/list", "test/list", "word-new/all"})
      replies[list] = R"({"err_code":0,"data":[{"word_id":1,"word":"一","scene_id":1}]})";
  }
  ~LiteracyLoginTest() override {
    // A test's function may refer to local variables of that test, so it is removed first.
    // Requests and workers are finished before the world they may use is cleared.
    openPartnerPage = nullptr;
    FinishRequests();
    FinishWorkers();
    World::Clear();
    // The next test must not find this test's lists of levels and exams in memory.
    ExamListService::DestoryInstance();
    SceneCategorytService::DestoryInstance();
    LevelListInfoService::DestoryInstance();
    CacheTimeService::DestoryInstance();
  }
  static std::string User(bool tooMany) {
    return fmt::format(R"({{"err_code":0,"data":{{"user_id":7,"user_token":"t","too_many_device":{}}}}})",
                       int(tooMany));
  }
  // Empty means that no answer has come yet, which a plain bool could not tell from a refusal.
  std::optional<bool> told;
  ChineseMergeManagerKdv::Callback tell = [this](bool ok) { told = ok; };
};

}  // namespace

TEST_F(LiteracyLoginTest, OpensTheHome) {
  ChineseMergeManager::getInstance().OnChineseLogin("");
  EXPECT_TRUE(PassUntil([] { return Scenes::ActiveName() == "MainNewScene"; }));
  EXPECT_EQ(Membership.UserId(), 7);

  // The app centre is already open, so this login opens the literacy sub-app.
  ChineseMergeManager::getInstance().OnChineseLogin("");
  EXPECT_TRUE(PassUntil([] { return Scenes::ActiveName() == "LoadingScene"; }));
}

TEST_F(LiteracyLoginTest, ReportsToAPartnersScreenWithoutClosingIt) {
  // This account has another number than the learner 7 who logs in. It must be logged out once the
  // login is accepted.
  MathMembership.SetUserInfo({.UserId = 3, .UserToken = "other child"});
  auto& partner = ChineseMergeManagerKdv::getInstance();
  partner.OnChineseLoginKdv("", tell);
  EXPECT_TRUE(PassUntil([&] { return told.has_value(); }));
  EXPECT_EQ(told, true);
  EXPECT_EQ(Scenes::ActiveName(), "scene");
  EXPECT_FALSE(MathMembership.IsLogin());

  // Without the reset, PassUntil would return at once with the first login's answer.
  told.reset();
  MathMembership.SetUserInfo({.UserId = 4, .UserToken = "the same child"});
  // Now the login is refused for too many devices, and the mathematics account must be left alone.
  replies["/v1/user/login-by-guest"] = User(true);
  partner.OnChineseLoginKdv("", tell);
  EXPECT_TRUE(PassUntil([&] { return told.has_value(); }));
  EXPECT_EQ(told, false);
  EXPECT_TRUE(MathMembership.IsLogin());
}

TEST_F(LiteracyLoginTest, OpensLiteracyAfterAPartnersLoginWasChecked) {
  folder.Put("builtin/Scenes/MainScene.json", R"({"objects":[{"name":"map"}]})");
  auto& partner = ChineseMergeManagerKdv::getInstance();
  partner.OnChineseLoginKdv("", tell);
  EXPECT_TRUE(PassUntil([&] { return told.has_value(); }));
  // Uses the number and token from the login that was just checked, and goes on to the map scene.
  partner.StartByKdv({.UserId = 7, .UserToken = "t"});
  EXPECT_TRUE(PassUntil([] { return Scenes::ActiveName().starts_with("MainScene"); }));
}

TEST_F(LiteracyLoginTest, StoresThePartnersAccountAndOpensItsPage) {
  device->answers["GetUmConfigTag"] = "CorbalentZx";
  device->answers["GetKdvChineseAction"] = "spell_lesson1";
  // Both preferences are set before the login and must read the same after the partner's page has
  // opened.
  UserDefaultKey::IsKdvLogin.Set(1);
  UserDefaultKey::KdvLoginData.Set("unionid=a");
  bool opened = false;
  openPartnerPage = [&] { opened = true; };
  ChineseMergeManagerKdv::getInstance().OnMobileLoginKdv("", tell);
  EXPECT_TRUE(PassUntil([&] { return opened; }));
  EXPECT_EQ(UserDefaultKey::IsKdvLogin.Get(), 1);
  EXPECT_EQ(UserDefaultKey::KdvLoginData.Get(), "unionid=a");
}

TEST_F(LiteracyLoginTest, ALoginOnTooManyDevicesDoesNotLogTheCurrentLearnerOut) {
  Membership.SetUserInfo({.UserId = 9, .UserToken = "guest"});
  std::string said;
  // Check is called directly with a finished answer, so no request is involved. `said` shows which
  // of the two callbacks ran: it must hold the reason, which names account 7, and not "let in".
  LoginRun::Check(
      {.UserInfo = UserInfo{.UserId = 7, .IsTooManyDevice = true}},
      {.complete = [&] { said = "let in"; }, .quit = [&](const std::string& why) { said = why; }});
  EXPECT_TRUE(said.starts_with("此账号（7）登录设备数")) << said;
  // The refused account must not replace the guest who is logged in.
  EXPECT_EQ(Membership.UserId(), 9);
}

}  // namespace sprout
