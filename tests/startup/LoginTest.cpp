// Logins with the local back end, up to the home screen.
#include "accounts/LoginQueues.h"

#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "startup/login/StartSteps.h"
#include "startup/splash/SplashScene.h"
#include "tests/ServedTest.h"

namespace sprout {
namespace {

class LoginTest : public ServedTest {
 protected:
  LoginTest() {
    // The login scene is just an empty world of that name, and the home is a file with a single
    // object, so these tests do not depend on the content of the real scenes.
    World::SetActive(World::Add("LoginScene"));
    folder.Put("builtin/Scenes/MainNewScene.json", R"({"objects":[{"name":"home"}]})");
  }
  ~LoginTest() override {
    // Requests and workers end before the world is cleared, so that none of them is still running
    // when its objects are gone.
    FinishRequests();
    FinishWorkers();
    World::Clear();
  }
};

}  // namespace

TEST_F(LoginTest, LeadsAGuestToTheHome) {
  UserDal().GuestLogin([](LoginResult<UserInfo> login) {
    ASSERT_TRUE(login.isOk) << login.msg;
    // The steps go on over many frames, after this temporary object has gone, so they must not
    // refer to it.
    CheckLogin().Start({.LoginType = LoginType::Guest, .UserInfo = login.userInfo});
  });
  EXPECT_TRUE(PassUntil([] { return Scenes::ActiveName() == "MainNewScene"; }));
  EXPECT_TRUE(Membership.IsLogin());
  EXPECT_EQ(UserService::GetLoginType(), LoginType::Guest);
  EXPECT_EQ(UserDefaultKey::MainNewScenePageIndex.Get(), 3);
}

TEST_F(LoginTest, ANewLearnerReplacesTheFormerOneInAllBackEnds) {
  Membership.SetUserInfo({.UserId = 5, .UserToken = "t", .IsTooManyDevice = true});
  MathMembership.SetUserInfo({.UserId = 5, .UserToken = "t"});
  // These two already describe the new learner when the login starts, so removing the former
  // accounts must spare them.
  UserDefaultKey::IsKdvLogin.Set(1);
  UserDefaultKey::KdvLoginData.Set("uid=new");
  CheckLogin().Start(
      {.LoginType = LoginType::corbalent, .UserInfo = UserInfo{.UserId = 7, .UserToken = "n"}});
  // No frame has run since Start, so the accounts must have been exchanged before it returned.
  EXPECT_EQ(Membership.UserId(), 7) << "the limit was that of the other account";
  EXPECT_FALSE(MathMembership.IsLogin());
  EXPECT_EQ(UserDefaultKey::IsKdvLogin.Get(), 1);
  EXPECT_EQ(UserDefaultKey::KdvLoginData.Get(), "uid=new") << "the new learner's partner account";
}

TEST_F(LoginTest, StaysOnTheLoginSceneWhenTheListsCannotBeLoaded) {
  Membership.SetUserInfo({.UserId = 5, .UserToken = "t"});
  SetNetwork(false);
  SuccessLogin().Start();
  PassUntil([] { return RunningRequests() == 0; });
  // Switched on again before the check, so that the network is back whatever the result is.
  SetNetwork(true);
  EXPECT_EQ(Scenes::ActiveName(), "LoginScene");
}

TEST_F(LoginTest, WaitsUntilTheAgreementsAreAccepted) {
  auto steps = std::make_shared<StepQueue>();
  auto privacy = std::make_shared<PrivacyStep>();
  steps->AddStep(privacy);
  int done = 0, quit = 0;
  steps->OnQueueComplete.Add([&] { ++done; });
  steps->OnQueueQuit.Add([&](std::string) { ++quit; });
  steps->Start();
  // The step waits for the user's decision. Closing the dialog then quits the queue instead of
  // completing it.
  EXPECT_EQ(done + quit, 0);
  privacy->ProtocolClose();
  EXPECT_EQ(quit, 1);

  // Only the calls from here on count below.
  device->calls.clear();
  UserDefaultKey::ProtocolIndex.Set(1);
  ReadyLogin().Start();  // nobody has ever logged in, so nothing is requested
  EXPECT_TRUE(
      std::ranges::none_of(device->calls, [](auto& call) { return call.method == "ApplicationAuthority"; }));
  Membership.SetUserInfo({.UserId = 5, .UserToken = "t"});
  ReadyLogin().Start();
  EXPECT_TRUE(
      std::ranges::any_of(device->calls, [](auto& call) { return call.method == "ApplicationAuthority"; }));
}

TEST(PartnerAccount, IsFoundAmongOtherAnswersOfTheTablet) {
  // Parts are split at commas, the name is found in any case, and spaces around name and value are
  // dropped. Only the first equals sign separates the two, so the value a=b keeps its own.
  EXPECT_EQ(GetUnionId("openid=1, UnionId = a=b ,x"), "a=b");
  EXPECT_EQ(GetUnionId("unionid"), std::nullopt);
  EXPECT_EQ(GetUnionId(""), std::nullopt);
}

}  // namespace sprout
