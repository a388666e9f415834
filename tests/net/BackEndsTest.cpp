// The application's clients together with the local back end.
#include "net/Assist.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "tests/ServedTest.h"

namespace sprout {

// Sends requests of the real clients to a local back end that checks them, so both sides have to
// agree on signatures and parameters.
class BackEndsTest : public ServedTest {
 protected:
  int Code(const ApiClient& client, std::string url) {
    // The start value -2 remains if no answer arrives, which keeps that case apart from -1 for a
    // failed call. The callback writes into this local variable, so AwaitAll must come before the
    // return.
    int code = -2;
    client.CallAPI(std::move(url), [&](ApiReply reply) { code = OpenReply(reply).Code; });
    AwaitAll();
    return code;
  }
};

TEST_F(BackEndsTest, AcceptTheirClients) {
  device->answers["GetUmConfigTag"] = "Huawei";
  device->answers["getStrOaid"] = "advert";
  SetPinyinChannel("Huawei");
  // Plain Chinese characters, a space and a finished escape stand in one address. Client and
  // server must derive the same text from it, or the signatures differ.
  EXPECT_EQ(Code(ChineseNetworkService(), AppConst::ApiHost + "v1/server/setting?name=小 明&b=%2F"), 0);
  EXPECT_EQ(Code(MathNetworkService(), MathAppConst::ApiHost + "v1/server/setting"), 0);
  EXPECT_EQ(Code(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/server/setting"), 0);
  EXPECT_EQ(Code(KnowledgeNetworkService(), KnowledgeAppConst::ApiHost + "v1/server/setting"), 0);
  EXPECT_EQ(Code(CenterkService(), AppConst::CommonHost + "/v1/server/setting"), 0);
  EXPECT_EQ(Code(NetworkServiceSpell(), AppConstSpell::ApiHost + "v1/service/setting?version=小 明"), 0);

  ApiReply login;
  ChineseNetworkService().PostAPI(
      AppConst::ApiHost + "v1/user/login-by-guest", {{"device_id", "tablet"}},
      [&](ApiReply reply) { login = std::move(reply); }, true);
  AwaitAll();
  EXPECT_FALSE(JsonDataConverter::GetString(login.Json()["data"], "user_token").empty()) << login.text;
}

TEST_F(BackEndsTest, AreTrustedOnlyWithTheirKey) {
  auto ask = [&] { return Code(MathNetworkService(), MathAppConst::ApiHost + "v1/server/setting"); };
  EXPECT_EQ(ask(), 0);
  // Without a stored key the refusals below would prove nothing about the key.
  ASSERT_NE(ApplicationUtilSpell::PublicKey(), "");
  EXPECT_EQ(ask(), 0);

  server->Fail(ServerFailure::OtherCertificate);
  EXPECT_EQ(ask(), -1);
  server->Fail(ServerFailure::ExpiredCertificate);
  EXPECT_EQ(ask(), -1);
  server->Fail(ServerFailure::None);
  // The refused certificates must not have replaced the stored key, or this call would fail as
  // well.
  EXPECT_EQ(ask(), 0);
}

TEST_F(BackEndsTest, GetReportsOfFailedCalls) {
  UserDefaultKey::ProtocolIndex.Set(1);
  UserDefaultKey::DoMainApi.Set("sprout.test");
  for (auto failure : {ServerFailure::CutOff, ServerFailure::ErrorPage, ServerFailure::WrongSignature}) {
    // The failure is limited to addresses with "active-user", so the reports about it can still
    // get through.
    server->Fail(failure, "active-user");
    AssistService.StatActiveUser();
    AwaitAll();
  }
  std::string rows = folder.Get("server/failed-calls.txt");
  // Each report is one line, so the number of line breaks is the number of reports: one for each
  // of the three failures.
  EXPECT_EQ(std::ranges::count(rows, '\n'), 3) << rows;
  EXPECT_NE(rows.find("HTTP 500"), rows.npos);
  EXPECT_NE(rows.find("403 签名验证失败"), rows.npos);
}

}  // namespace sprout
