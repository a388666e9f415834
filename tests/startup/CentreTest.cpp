/*
 * Tests the requests of the app centre: settings, visit counts, a partner's login and the logins
 * to the back ends. A typical test puts replies into a table by their path, starts a call, lets
 * AwaitAll deliver the answers, and then reads the stored preferences, the accounts or the
 * requests that were sent. Accounts and preferences are global, so later steps of a test build on
 * what earlier ones left.
 */
#include "accounts/Membership.h"
#include "accounts/centre/CommonAssistDal.h"
#include "accounts/centre/CommonMergeManager.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

class CentreTest : public ApiTest {
 protected:
  // This account is global and would otherwise stay logged in for the next test.
  ~CentreTest() override { MembershipPinYin = {}; }
  size_t Times(std::string_view path) { return AskedFor(path).size(); }
};

}  // namespace

TEST_F(CentreTest, StoresOnlyCompleteSettings) {
  // Here kdv_ver is a number instead of a text and bootstrap_video is missing, so the version is
  // not stored. The callback still runs.
  replies["/v1/server/setting"] = R"({"err_code":0,"data":{"kdv_ver":7,"service_url":"https://a.test"}})";
  int done = 0;
  CommonAssistDal::GetSetting([&] { ++done; });
  AwaitAll();
  EXPECT_FALSE(Preferences::Has(UserDefaultKey::kdvVer));
  replies["/v1/server/setting"] =
      R"({"err_code":0,"data":{"kdv_ver":"7","service_url":"https://a.test","bootstrap_video":{"shuxue":"m.mp4"}}})";
  CommonAssistDal::GetSetting([&] { ++done; });
  AwaitAll();
  EXPECT_EQ(done, 2);
  EXPECT_EQ(UserDefaultKey::kdvVer.Get(), 7);
  EXPECT_EQ(UserDefaultKey::serviceUrl.Get(), "https://a.test");
  EXPECT_EQ(UserDefaultKey::BootstrapVideoZozid.Get(), "m.mp4");
  // The reply does not mention this setting, yet 0 is read and not the fallback 5.
  EXPECT_EQ(UserDefaultKey::v3AdEnable.Get(5), 0);
}

TEST_F(CentreTest, CountsAVisitToEachSubAppOnceADay) {
  replies["/stats/course-click/add"] = "500";
  CommonAssistDal::CurseClick("shizi");
  AwaitAll();
  replies.clear();
  for (int i = 0; i < 2; ++i) {
    CommonAssistDal::CurseClick("shizi");  // the failed report is sent again, the successful one is not
    AwaitAll();
  }
  CommonAssistDal::CurseClick("pinyin");
  AwaitAll();
  auto clicks = AskedFor("/stats/course-click/add");
  // The failed report, its repetition and the one for pinyin.
  ASSERT_EQ(clicks.size(), 3u);
  EXPECT_NE(clicks[0].target.find("account_type=guest"), std::string::npos);

  CommonAssistDal::CenterAppStart();
  EXPECT_EQ(RunningRequests(), 0);  // nothing is sent, unless the settings ask for it
}

TEST_F(CentreTest, APartnersLoginStaysValidUnlessTheServerRefusesIt) {
  // Of these replies, only err_code 0 with status 2 ends the login; with err_code 3 the status is
  // ignored.
  const std::pair<const char*, bool> cases[] = {{R"({"err_code":0,"data":{"status":1}})", true},
                                                {R"({"err_code":0,"data":{"status":2}})", false},
                                                {R"({"err_code":3,"data":{"status":2}})", true},
                                                {"500", true}};
  for (auto& [reply, expected] : cases) {
    replies["/query-status"] = reply;
    // Stays empty if the callback does not run, and then equals neither true nor false.
    std::optional<bool> holds;
    CommonAssistDal::KdvQueryStatus("13800000000", "tablet", [&](bool given) { holds = given; });
    AwaitAll();
    EXPECT_EQ(holds, expected) << reply;
  }
}

TEST_F(CentreTest, SendsThePartnersAnswerAsFormFields) {
  // The text is split at commas, and each part at its first equals sign: b gets 2=3, sent as
  // 2%3D3. The empty part and the one without an equals sign are dropped.
  UserDefaultKey::KdvLoginData.Set("a=1,,b=2=3,no value");
  CommonAssistDal::KdvLoginByCorbalint();
  AwaitAll();
  auto logins = AskedFor("/v1/user/login-by-sns");
  ASSERT_EQ(logins.size(), 1u);
  EXPECT_TRUE(logins[0].body.starts_with("a=1&b=2%3D3&platform=android&channel_id=11")) << logins[0].body;
}

TEST_F(CentreTest, OneLoginLogsInToFiveBackEndsAndReportsOnce) {
  const std::string user = R"({"err_code":0,"data":{"user_id":7,"user_token":"t","need_real_verify":0}})";
  replies["/user/login-by-guest"] = user;
  // This longer path singles out the maths back end, so one of the five logins fails.
  replies["math/v1/user/login-by-guest"] = "500";
  MathMembership.SetUserInfo({.UserId = 3, .UserToken = "old"});
  int told = 0;
  CommonMergeManager::StartAllUserLogin([&] { ++told; });
  AwaitAll();
  EXPECT_EQ(told, 1);
  EXPECT_EQ(Times("/user/login-by-guest"), 5u);
  EXPECT_EQ(Membership.UserId(), 7);
  EXPECT_EQ(EnglishMembership.UserId(), 7);
  EXPECT_EQ(KnowledgeMembership.UserId(), 7);
  EXPECT_EQ(MembershipPinYin.UserId(), "7");
  EXPECT_EQ(MathMembership.UserId(), 3);  // the login was refused, so the account does not change

  replies["/user/login-by-other-app"] = user;
  // An account with a mobile number is passed on by another path instead of a guest login.
  Membership.SetUserInfo({.UserId = 7, .UserToken = "t", .Mobile = "13800000000"});
  CommonMergeManager::StartAllUserLogin([&] { ++told; });
  AwaitAll();
  EXPECT_EQ(told, 2);
  EXPECT_EQ(Times("/user/login-by-other-app"), 5u);

  CommonMergeManager::StartAllUserLogin({});
  // The logout comes while the logins are still running; AwaitAll delivers their answers
  // afterwards.
  ApplicationUtil::LoginOutMember();
  AwaitAll();
  EXPECT_FALSE(Membership.IsLogin() || MathMembership.IsLogin() || KnowledgeMembership.IsLogin());
  EXPECT_FALSE(MembershipPinYin.CurLoginUser) << "answers that come after a logout do not undo it";
}

TEST_F(CentreTest, OverlappingLoginsEachReportTheirOwnEnd) {
  device->answers["GetUmConfigTag"] = "CorbalentZx";
  UserDefaultKey::IsKdvLogin.Set(1);
  int told = 0;
  // The application logs in to all sub-apps at its start, just before the app centre opens. The app centre
  // can begin the same logins again.
  CommonMergeManager::StartAllUserLogin();
  CommonMergeManager::StartAllUserLogin([&] { ++told; });
  AwaitAll();
  // Only the second call has a callback. 0 would mean that its end was lost, 2 that it was also
  // told of the first call's end.
  EXPECT_EQ(told, 1);
}

TEST_F(CentreTest, TellsWhetherAnAccountIsOlderThanAWeek) {
  EXPECT_FALSE(CommonMergeManager::RegisterSevenDay());
  EXPECT_FALSE(CommonMergeManager::RegisterSevenDay());
  int64_t first = std::stoll(UserDefaultKey::PopularizeTime.Get());
  // A week has 7 * 86400 = 604800 seconds, so the stored first time is now ten seconds older than
  // that.
  UserDefaultKey::PopularizeTime.Set(std::to_string(first - 604'810));
  EXPECT_TRUE(CommonMergeManager::RegisterSevenDay());
}

}  // namespace sprout
