/*
 * Checks that the assist services store settings, server time and store version in the right
 * preferences, and that error reports carry the right form. A test sets replies, calls a service,
 * waits with AwaitAll, and then reads the preferences or, through Form, the last request that was
 * sent. Where a time difference is expected, the clock is fixed first; the destructor releases it
 * for the next test.
 */
#include "net/Assist.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "net/ErrorReports.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "tests/net/ApiTest.h"

namespace sprout {

class AssistTest : public ApiTest {
 protected:
  AssistTest() { AppConstSpell::UserDefault_PubKey.Set(EncodeBase64(certificate.der)); }
  ~AssistTest() override { Clock::Reset(); }
  // Returns the body of the newest matching request with its escapes resolved, so that tests can
  // search for plain text. It is empty if there was no such request.
  std::string Form(std::string_view path) {
    auto requests = AskedFor(path);
    return requests.empty() ? "" : UnescapeUrl(requests.back().body);
  }
};

TEST_F(AssistTest, StoresTheSettingsOfEachSubApp) {
  int answered = 0;
  auto count = [&] { ++answered; };
  // The stored difference is device time minus server time: 1,700,000,090 - 1,700,000,000 = 90.
  // With a running clock the result would not be exact.
  Clock::Set(1'700'000'090);
  replies["server/setting"] =
      R"({"err_code":0,"data":{"server_time":1700000000,"share_url":"u","credit_game":"5","guide_url":"g","vivo_success_sec":60}})";
  // The English service is called alone first. The check after it thus shows that this service,
  // too, stores the shared time difference.
  EnglishAssistService.GetSetting(count);
  AwaitAll();
  EXPECT_EQ(ApplicationUtil::ServerTimespan(), 90) << "in an application built around the English sub-app";
  AssistService.GetSetting(count);
  MathAssistService.GetSetting(count);
  AwaitAll();
  EXPECT_EQ(MathUserDefaultKey::ShareAppUrl.Get(), "u");
  EXPECT_EQ(EnglishUserDefaultKey::Credit_Game.Get(), 5);
  EXPECT_EQ(UserDefaultKey::GuideUrl.Get(), "g");
  EXPECT_EQ(UserDefaultKey::VivoSuccessSec.Get(), "60");
  // The default 7 is neither of the expected values, so a 0 or 1 must really have been stored. The
  // same reply gives 0 for the English sub-app and 1 for the other two.
  EXPECT_EQ(UserDefaultKey::Auditing.Get(7), 1);
  EXPECT_EQ(EnglishUserDefaultKey::Auditing.Get(7), 0);
  EXPECT_EQ(MathUserDefaultKey::Auditing.Get(7), 1);

  // A failed request changes no stored settings. A reply without the server's time keeps the stored time
  // difference.
  replies["server/setting"] = R"({"err_code":1,"data":{"share_url":"other"}})";
  AssistService.GetSetting(count);
  AwaitAll();
  EXPECT_EQ(UserDefaultKey::ShareAppUrl.Get(), "u");
  replies["server/setting"] = R"({"err_code":0,"data":{}})";
  AssistService.GetSetting(count);
  AwaitAll();
  // The default "kept" would come back if the setting were missing. The empty result shows that a
  // successful reply without share_url overwrites the old value.
  EXPECT_EQ(UserDefaultKey::ShareAppUrl.Get("kept"), "");
  EXPECT_EQ(UserDefaultKey::TimeSpan.Get(), 90);
  // Three calls at the start, one failed and one without data make five: the callback runs after a
  // failure too.
  EXPECT_EQ(answered, 5);
}

TEST_F(AssistTest, StoresThePinyinSettingsAndTheServersTime) {
  Clock::Set(1'700'000'100);
  replies = {
      {"service/setting", R"({"err_code":0,"data":{"share_title":"t","guide_url":"g","gift_image":"i"}})"},
      {"service/timestamp", R"({"err_code":0,"data":1700000000})"}};
  AssistServiceSpell::GetSetting();
  AssistServiceSpell::GetServerTime();
  AwaitAll();
  EXPECT_EQ(UserDefaultKeySpell::ShareAppTitle.Get(), "t");
  EXPECT_EQ(UserDefaultKeySpell::ParentGuideUrl.Get(), "g");
  EXPECT_EQ(AppConstSpell::UserDefault_GiftImage.Get(), "i");
  EXPECT_EQ(ApplicationUtil::ServerTimespan(), 100);
  // This reply succeeds but has no data. It must not be taken for the time 0, which would make the
  // difference enormous.
  replies["service/timestamp"] = R"({"err_code":0})";
  AssistServiceSpell::GetServerTime();
  AwaitAll();
  EXPECT_EQ(ApplicationUtil::ServerTimespan(), 100);
}

TEST_F(AssistTest, EndsTheStoreReviewModeWhenThisVersionIsPublished) {
  UserDefaultKey::Auditing.Set(1);
  int heard = 0;
  // None of these replies proves that the version is published: the first has a space after the
  // number, the second has no results, and the third is not JSON. The mode stays on and the
  // callback is not called.
  for (const char* reply : {R"({"results":[{"version":"1.0 "}]})", R"({"results":[]})", "<html>"}) {
    replies["lookup"] = reply;
    AssistService.GetStoreVersion([&](int) { ++heard; });
    AwaitAll();
  }
  EXPECT_EQ(UserDefaultKey::Auditing.Get(), 1);
  replies["lookup"] = R"({"results":[{"version":"1.0"}]})";
  AssistService.GetStoreVersion([&](int) { ++heard; });
  AwaitAll();
  EXPECT_EQ(UserDefaultKey::Auditing.Get(), 0);
  EXPECT_EQ(heard, 1);
}

TEST_F(AssistTest, ShortensLongTitlesOfPinyinReports) {
  std::string title;
  // The character takes three bytes in UTF-8. The title is cut after 255 characters, which are 765
  // bytes, not after 255 bytes. The content still begins with the full title of 300 characters.
  for (int i = 0; i < 300; ++i) title += "字";
  AssistServiceSpell::AddException(title, "c");
  AwaitAll();
  std::string form = Form("create");
  EXPECT_NE(form.find("title=" + title.substr(0, 255 * 3) + "&content=" + title + "---->content=c&"),
            form.npos);
}

TEST_F(AssistTest, ReportsEveryErrorOnceWithItsLessonAndScene) {
  Object::Create("reporter")->Add<ExceptionBehaviour>();
  World::SetActive(World::Add("writescene_3"));
  LevelSceneHelper::LevelId = 12;
  LogError("before the agreement");
  UserDefaultKey::ProtocolIndex.Set(1);
  // The same error three times gives one report. The error before the agreement and the warning
  // give none, so exactly one request is expected.
  for (int i = 0; i < 3; ++i) LogError("broken at https://a.test/x?token=Secret by 13800000000");
  LogWarning("a warning");
  AwaitAll();
  EXPECT_EQ(AskedFor("app-exception/create").size(), 1u);
  std::string form = Form("create");
  EXPECT_NE(form.find("title=broken at https://a.test/x?token=*** by ***&"), form.npos) << form;
  EXPECT_TRUE(form.ends_with("&module=Write&scene=12"));

  // Without a lesson number the module is the full scene name; with lesson 12 it was "Write". The
  // new message has a different text, so it does not count as a repetition.
  LevelSceneHelper::LevelId = 0;
  LogError("at home");
  AwaitAll();
  EXPECT_TRUE(Form("create").ends_with("&module=writescene_3&scene=0"));
  ClearLogListener(SetLogListener({}));
  World::Clear();
}

}  // namespace sprout
