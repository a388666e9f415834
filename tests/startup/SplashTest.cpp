/*
 * Tests where the splash scene leads: to the question for consent, into a sub-app on a learning
 * tablet, to an advertisement or to the login scene. Preferences, the account and the device's
 * answers decide this, so a test sets them before it loads the scene. Then it lets time pass until
 * the expected scene is active, with replies taken from a table.
 */
#include "startup/splash/SplashScene.h"

#include "accounts/Membership.h"
#include "accounts/consent/SlidingDialog.h"
#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "navigation/SubAppEntry.h"
#include "net/Pinning.h"
#include "platform/PreferenceKeys.h"
#include "startup/splash/SplashAdvert.h"
#include "tests/net/ApiTest.h"
#include "tests/platform/TestSubApp.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

class SplashTest : public ApiTest {
 protected:
  SplashTest() {
    Folders::Set("build/assets", folder / "data");
    // The first test expects a request for the server's key. Without a fresh start, that could
    // depend on which tests ran before it.
    Pinning::Restart();
  }
  ~SplashTest() override {
    FinishRequests();
    FinishWorkers();
    World::Clear();
  }
  bool Reaches(std::string_view scene) {
    return PassUntil([&] { return Scenes::ActiveName() == scene; });
  }
  void Open() {
    Scenes::Load("SplashScene");
    EXPECT_TRUE(Reaches("SplashScene"));
    Pass(2);
  }
};

}  // namespace

TEST_F(SplashTest, SendsNothingBeforeTheAgreementsAreAccepted) {
  Open();
  auto* consent = FindFirst<ProtocolOne>();
  ASSERT_TRUE(consent);
  consent->OnBtnCancel();
  Pass(2);
  // Looked up again, because the dialog that was cancelled may be gone by now.
  consent = FindFirst<ProtocolOne>();  // the dialog for the agreements appears again
  ASSERT_TRUE(consent);
  EXPECT_EQ(RunningRequests(), 0);
  EXPECT_TRUE(asked.empty());
  EXPECT_EQ(UserDefaultKey::ProtocolIndex.Get(), 0);

  consent->OnBtnConfirm();
  EXPECT_TRUE(Reaches("LoginScene"));
  EXPECT_EQ(UserDefaultKey::ProtocolIndex.Get(), 1);
  EXPECT_EQ(UserDefaultKey::OpenAppNum.Get(), 1);
  AwaitAll();
  // The server's public key was requested, because the application's first request needs it.
  EXPECT_FALSE(AskedFor("ssl-public-key").empty());
}

TEST_F(SplashTest, LearningTabletsOpenASubAppAtOnce) {
  UserDefaultKey::ProtocolIndex.Set(1);
  Membership.SetUserInfo({.UserId = 7, .UserToken = "t"});
  device->answers["GetUmConfigTag"] = "Pellasford";
  device->answers["GetZefPadChineseAction"] = "openmath";
  bool entered = false;
  TestSubApp door(AppType::Math);
  // The entry is not completed here, so the splash scene stays active below.
  door.enter = [&](auto) { entered = true; };
  Open();
  EXPECT_TRUE(entered);
  EXPECT_EQ(Scenes::ActiveName(), "SplashScene");

  // This is not a known value, so the application starts as usual.
  device->answers["GetZefPadChineseAction"] = "openMath";
  Scenes::Load("SplashScene");
  EXPECT_TRUE(Reaches("SplashScene") && Reaches("LoginScene"));
}

TEST_F(SplashTest, ABrokenAdvertisementDoesNotBlockTheStart) {
  UserDefaultKey::ProtocolIndex.Set(1);
  Membership.SetUserInfo({.UserId = 7, .UserToken = "t"});
  UserDefaultKey::v3AdEnable.Set(1);
  UserDefaultKey::v3AdMobileImage.Set("https://api.sprout.test/ad.png");
  // Not a pair of numbers such as 300,100, so it gives no size for the button.
  UserDefaultKey::adMobileBtnSize.Set("wide");
  UserDefaultKey::mobilePosition.Set("0,0");
  Scenes::Load("SplashScene");
  EXPECT_TRUE(Reaches("SplashScene") && Reaches("LoginScene"));

  UserDefaultKey::adMobileBtnSize.Set("300,100");
  // The size is right this time, but the picture cannot be downloaded.
  replies["/ad.png"] = "500";
  Scenes::Load("SplashScene");
  // LoginScene is still active from the first start. Without waiting for SplashScene first, the
  // check could pass before the second start has begun.
  EXPECT_TRUE(Reaches("SplashScene") && Reaches("LoginScene"));
}

TEST_F(SplashTest, TheAdvertisementPausesDuringTheParentalGate) {
  UserDefaultKey::ProtocolIndex.Set(1);
  Membership.SetUserInfo({.UserId = 7, .UserToken = "t"});
  UserDefaultKey::v3AdEnable.Set(1);
  UserDefaultKey::v3AdLink.Set("https://www.sprout.test/offer");
  UserDefaultKey::v3AdMobileImage.Set("https://api.sprout.test/ad.png");
  UserDefaultKey::adMobileBtnSize.Set("300,100");
  UserDefaultKey::mobilePosition.Set("0,0");
  replies["/ad.png"] = *ReadFile("tests/data/skeletons/effect/effect_tex.png");
  Scenes::Load("SplashScene");
  ASSERT_TRUE(PassUntil([] {
    AwaitAll();  // otherwise the scene might stop waiting before the picture has been downloaded
    return FindObject("btnSkip") != nullptr;
  }));
  ASSERT_EQ(Scenes::ActiveName(), "SplashScene");
  FindFirst<SplashScene>()->BtnGoWeb();
  // The gate is open all this time. If the advertisement went on, it would end and lead to the
  // login scene.
  Pass(12);
  EXPECT_EQ(Scenes::ActiveName(), "SplashScene");
  GameManager::Instance().HideParentalgate();
  EXPECT_TRUE(Reaches("LoginScene"));
}

TEST(ReturnAnchorPresets, ReadsTheMisspeltNameInTheServersSettings) {
  // The misspelt name gives the middle of the lower edge, the correct spelling the centre of the
  // screen. Correcting the name in the code alone would therefore move whatever the server places
  // with it.
  EXPECT_EQ(ReturnAnchorPresets("BottonCenter").first, Vec2(0.5f, 0));
  EXPECT_EQ(ReturnAnchorPresets("BottomCenter").first, Vec2(0.5f, 0.5f));
}

}  // namespace sprout
