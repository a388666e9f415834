/*
 * Checks which failed calls are reported, what a report contains, and how reports are kept while
 * they cannot be sent. Most tests pass a FailedCall straight to BmobLoggerManager; the last one
 * lets real clients fail. The constructor sets what reporting needs: the agreement and the domain
 * of the server. Rows then reads the reports back from the requests that the server recorded.
 */
#include "net/FailedCalls.h"

#include "engine/core/Clock.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "platform/PreferenceKeys.h"
#include "tests/net/ApiTest.h"

namespace sprout {

class FailedCallsTest : public ApiTest {
 protected:
  FailedCallsTest() {
    UserDefaultKey::ProtocolIndex.Set(1);
    UserDefaultKey::DoMainApi.Set("sprout.test");
    replies["TableName"] = R"({"createdAt":"now"})";
  }
  // Waits for the requests and then for the background jobs, since a report can also be written to
  // a file. The result covers every report sent since the start of the test, including those the
  // server refused, so the counts add up over several calls.
  std::vector<Value> Rows() {
    AwaitAll();
    EXPECT_TRUE(Await([] { return RunningJobs() == 0; }));
    std::vector<Value> rows;
    for (auto& request : AskedFor("TableName")) rows.push_back(*ParseJson(request.body));
    return rows;
  }
  static void Report(const FailedCall& call) { BmobLoggerManager::Instance().BmobLoggerReport(call); }
  static FailedCall Call(std::string error = "lost") {
    return {"MathNetworkService", "https://a.test/v1/x?level_id=3", {}, {}, std::move(error)};
  }
};

TEST_F(FailedCallsTest, ContainNoPersonalData) {
  // Values of unknown names are masked, whereas harmless ones such as level_id, page and ts remain
  // readable. The captcha contains "&page=Secret" to check that a value is masked before the
  // fields are joined; otherwise its second half would pass for a page. The telephone number must
  // also vanish from the error text.
  Report({"MathNetworkService",
          "https://a.test/v1/login?level_id=3&user_token=Sec%26ret&nick_name=%E5%B0%8F&flag",
          {{"ts", "5"}, {"user-token", "Secret"}},
          {{"mobile", "13800000000"}, {"id_card", "Secret"}, {"page", "2"}, {"captcha", "a&page=Secret"}},
          "9 no account for 13800000000"});
  ASSERT_EQ(Rows().size(), 1u);
  Value row = Rows()[0];
  EXPECT_EQ(row["urlApi"], Value("https://a.test/v1/login?level_id=3&user_token=***&nick_name=***&flag=***"));
  EXPECT_EQ(row["requestBody"], Value("mobile=***&id_card=***&page=2&captcha=***"));
  EXPECT_EQ(row["responseEror"], Value("9 no account for ***"));
  std::string text = WriteJson(row);
  EXPECT_EQ(text.find("Secret"), text.npos);
  EXPECT_NE(text.find(" | ts=5 | "), text.npos);
}

TEST_F(FailedCallsTest, AreNotReportedBeforeTheAgreementOrForOtherServers) {
  Report(Call("1 手机号码格式错误"));  // an input error, which is not reported
  UserDefaultKey::DoMainApi.Set("other.test");
  Report(Call());
  // The domain is restored before the agreement is withdrawn, so each of the two reports is held
  // back for one reason alone.
  UserDefaultKey::DoMainApi.Set("sprout.test");
  UserDefaultKey::ProtocolIndex.Set(0);
  Report(Call());
  EXPECT_EQ(Rows().size(), 0u);
  // Reports that are not allowed must not be stored for later either.
  EXPECT_FALSE(FolderExists(folder / "data/Config"));
}

TEST_F(FailedCallsTest, AreStoredUntilTheyCanBeSent) {
  // The fixed clock puts both failures into the same second, which the check for repeated reports
  // depends on.
  Clock::Set(1'700'000'000);
  replies["TableName"] = "500";
  Report(Call());
  Report(Call());  // the same failure within a second is stored only once
  // Both reports were sent and refused with status 500, but the file holds one entry.
  EXPECT_EQ(Rows().size(), 2u);
  const std::string file = "data/Config/" + ListFolder(folder / "data/Config").at(0);
  EXPECT_TRUE(file.starts_with("data/Config/BmobLogger_")) << file;
  EXPECT_EQ(ParseJson(folder.Get(file))->AsList()->size(), 1u);
  replies["TableName"] = R"({"createdAt":"now"})";
  BmobLoggerManager::Instance().SupplementReportAsync();
  Pass(0.3);
  AwaitAll();
  Pass(2.1);
  // The two refused attempts still count, so one successful later report makes 2 + 1 = 3. The file
  // itself remains, with an empty list.
  EXPECT_EQ(Rows().size(), 3u);
  EXPECT_EQ(folder.Get(file), "[]");
  Clock::Reset();
}

TEST_F(FailedCallsTest, AreReportedByAllClients) {
  AppConstSpell::UserDefault_PubKey.Set(EncodeBase64(certificate.der));
  replies["refused"] = R"({"err_code":5,"err_msg":"full"})";
  replies["page"] = "<html>";
  replies["missing"] = "404";
  for (const char* path : {"fine", "refused", "page", "missing"}) {
    EnglishNetworkService().PostAPI("https://api.sprout.test/" + std::string(path), {{"page", "1"}});
    // Waiting after every call keeps the reports in the order of the paths, which the list of
    // errors below expects.
    AwaitAll();
  }
  EnglishNetworkService().PostUploadFile("https://api.sprout.test/refused", {}, "a.wav", "x", {});
  AwaitAll();
  // Failed requests of the client `CommonNetworkSpell` are never reported.
  CommonNetworkSpell(true).PostAPI("https://api.sprout.test/missing", {{"page", "1"}});
  AwaitAll();
  std::vector<std::string> errors;
  for (const Value& row : Rows()) errors.push_back(*row["responseEror"].AsText());
  // "fine" gives no report. "-1 " belongs to the page that is not JSON and has no message of its
  // own. The last "5 full" comes from the upload, whose refusal is reported like that of other
  // calls.
  EXPECT_EQ(errors, (std::vector<std::string>{"5 full", "-1 ", "HTTP 404", "5 full"}));
}

}  // namespace sprout
