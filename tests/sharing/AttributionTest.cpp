/*
 * Checks which activation, registration and success reports go out for an advertising channel, and
 * when. The tests store limits in seconds, call BeginPlay for a channel and move a simulated clock
 * forward. ReportsAt makes the service look at that clock and returns the types of the reports so
 * far, 2 for a registration and 3 for a success. The prepared replies decide whether a report is
 * accepted, which in turn decides whether it is repeated.
 */
#include "engine/core/Clock.h"
#include "engine/core/World.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "sharing/attribution/ActivationReceivers.h"
#include "sharing/attribution/PromotionDal.h"
#include "sharing/attribution/PromotionService.h"
#include "tests/net/ApiTest.h"

namespace sprout {

class AttributionTest : public ApiTest {
 protected:
  AttributionTest() {
    UserDefaultKey::ProtocolIndex.Set(1);
    // The "&" shows whether the identifier is encoded before it goes into an address.
    device->answers["getStrOaid"] = "a&b";
    Clock::Set(Begin);
  }
  ~AttributionTest() override {
    // The clock and the world are shared by the whole process, so the next test must not inherit
    // them.
    Clock::Reset();
    World::Clear();
  }

  // The types of all reports that have been sent up to this second.
  std::string ReportsAt(PromotionService& service, double seconds) {
    // The seconds count from Begin and not from the previous call. The result grows from call to
    // call, so an unchanged text means that nothing new was sent.
    Clock::Set(Begin + seconds);
    service.CheckPlayTime();
    AwaitAll();
    std::string types;
    for (auto& report : AskedFor("/event")) types += report.target[report.target.find("type=") + 5];
    return types;
  }

  static constexpr double Begin = 1'700'000'100;
};

TEST_F(AttributionTest, ReportsRegistrationOncePerRunAndRepeatsSuccessUntilAccepted) {
  UserDefaultKey::DouyinRegisterSec.Set("30");
  UserDefaultKey::DouyinSuccessSec.Set("60.5");
  PromotionService service(AppType::Chinese);
  service.BeginPlay("JlEngine");
  // The limit has to be exceeded: nothing goes out at exactly 30 seconds. The second BeginPlay
  // does not restart the count, or the report at 30.5 would be missing.
  EXPECT_EQ(ReportsAt(service, 30), "");
  service.BeginPlay("JlEngine");  // the child has returned to the app centre
  EXPECT_EQ(ReportsAt(service, 30.5), "2");
  EXPECT_TRUE(
      AskedFor("/event")[0].target.starts_with("/chinese/thirdParty/douyin-ad/event?type=2&oaid=a%26b&"));

  // The success report at 61 seconds is refused and not tried again in this round, so 200 seconds
  // add nothing.
  replies["/event"] = R"({"err_code":5})";
  EXPECT_EQ(ReportsAt(service, 61), "23");
  EXPECT_EQ(ReportsAt(service, 200), "23");
  replies.clear();
  // Play begins again at 200 seconds, so the success report is due after 260.5. The registration
  // is not repeated, and once the success is accepted, a further round sends nothing.
  service.BeginPlay("JlEngine");
  EXPECT_EQ(ReportsAt(service, 260), "23");
  EXPECT_EQ(ReportsAt(service, 261), "233");
  service.BeginPlay("JlEngine");
  EXPECT_EQ(ReportsAt(service, 1000), "233");
}

TEST_F(AttributionTest, SendsNothingWithoutSettingsForTheChannel) {
  // The first channel has its limit in another sub-app's settings, the second has a word and a
  // negative number, and the other two have nothing stored.
  UserDefaultKey::HuaweiRegisterSec.Set("1");
  EnglishUserDefaultKey::OppoRegisterSec.Set("soon");
  EnglishUserDefaultKey::OppoSuccessSec.Set("-1");
  PromotionService service(AppType::English);
  for (const char* channel : {"Huawei", "Oppo", "Vivo", "ZefChinese"}) service.BeginPlay(channel);
  EXPECT_EQ(ReportsAt(service, 1000), "");
}

TEST_F(AttributionTest, KnowledgeHasItsOwnSettingsAndReportsOnlyForALearner) {
  replies["server/setting"] = R"({"err_code":0,"data":{"server_time":1700000000,"xiaomi_success_sec":45}})";
  SimpleDal().GetSetting();
  SimpleDal().XiaomiActivate("3", "id");
  AwaitAll();
  // The simulated clock stands at 1,700,000,100 and the server says 1,700,000,000, which makes a
  // difference of 100 seconds.
  EXPECT_EQ(ApplicationUtil::ServerTimespan(), 100);
  EXPECT_EQ(Preferences::GetText("kUserSetting_Xiaomi_success_sec"), "45");
  EXPECT_TRUE(AskedFor("/event").empty());

  // The activation above was held back because no learner was known. With an id and a token, the
  // success report goes out after the 45 seconds from the reply.
  KnowledgeUserDefaultKey::UserId.Set(9);
  KnowledgeUserDefaultKey::UserToken.Set("token");
  PromotionService service(AppType::Knowledge);
  service.BeginPlay("Xiaomi");
  EXPECT_EQ(ReportsAt(service, 46), "3");
  EXPECT_EQ(KnowledgeUserDefaultKey::IsXiaomiSuccess.Get(), 1);
}

TEST_F(AttributionTest, TellsTheDeviceOnlyAboutAcceptedActivations) {
  CreateActivationReceivers();
  replies["vivo-ad/event"] = R"({"err_code":5})";
  // The server refuses the first activation, the second has an empty id and is not sent, and the
  // third is accepted. That makes two requests but a single message to the device.
  CallOnObject(FindObject("AndroidRequestAbc"), "RequestVivoActivate", {"id"});
  CallOnObject(FindObject("AndroidRequestObject"), "RequestUcPopActivate", {""});
  CallOnObject(FindObject("AndroidRequestKnow"), "RequestBaiduTgActivate", {"id"});
  AwaitAll();
  EXPECT_EQ(AskedFor("/event").size(), 2);
  EXPECT_EQ(AskedFor("/english/thirdParty/vivo-ad/event").size(), 1);
  EXPECT_EQ(AskedFor("/knowledge/thirdParty/baidu-ad/event").size(), 1);
  EXPECT_EQ(std::ranges::count(device->calls, "ActivationSucceeded", &SimulatedDevice::Heard::method), 1);
}

}  // namespace sprout
