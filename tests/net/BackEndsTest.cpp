// The clients and the local back end together.
#include "net/ApiClient.h"
#include "net/Assist.h"
#include "net/FailedCalls.h"
#include "net/Pinning.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "server/Server.h"
#include "tests/TestServer.h"
#include "tests/platform/TestDevice.h"

namespace sprout {

class BackEndsTest : public DeviceTest {
 protected:
  void SetUp() override {
    auto started = StartServer(
        {.dataFolder = folder / "data/server", .contentFolder = folder / "content", .canFail = true});
    ASSERT_TRUE(started) << started.error().detail;
    server = std::move(*started);
    Trust(server->CertificateDer());
    Pinning::Restart();
  }
  ~BackEndsTest() override {
    FinishRequests();
    RouteDomain("", "", {});
  }

  // What an authority would do for certificates that it has signed.
  void Trust(std::string certificate) {
    RouteDomain("sprout.test", server->Address(),
                [certificate](std::string_view der) { return der == certificate; });
  }
  void AwaitAll() {
    EXPECT_TRUE(Await([] { return RunningRequests() == 0; }));
  }
  int Code(const ApiClient& client, std::string url) {
    int code = -2;
    client.CallAPI(std::move(url), [&](ApiReply reply) { code = OpenReply(reply).Code; });
    AwaitAll();
    return code;
  }

  std::unique_ptr<LocalServer> server;
};

TEST_F(BackEndsTest, AllAcceptTheirClients) {
  device->answers["GetUmConfigTag"] = "Huawei";
  device->answers["getStrOaid"] = "advert";
  SetPinyinChannel("Huawei");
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

TEST_F(BackEndsTest, AreHeldToTheirKey) {
  auto ask = [&] { return Code(MathNetworkService(), MathAppConst::ApiHost + "v1/server/setting"); };
  EXPECT_EQ(ask(), 0);
  ASSERT_NE(ApplicationUtilSpell::PublicKey(), "");
  EXPECT_EQ(ask(), 0);

  server->Fail(ServerFailure::OtherCertificate);
  Trust(server->CertificateDer());
  EXPECT_EQ(ask(), -1);
  server->Fail(ServerFailure::ExpiredCertificate);
  EXPECT_EQ(ask(), -1);
  server->Fail(ServerFailure::None);
  EXPECT_EQ(ask(), 0);
}

TEST_F(BackEndsTest, HearOfTheirFailures) {
  UserDefaultKey::ProtocolIndex.Set(1);
  UserDefaultKey::DoMainApi.Set("sprout.test");
  for (auto failure : {ServerFailure::CutOff, ServerFailure::ErrorPage, ServerFailure::WrongSignature}) {
    server->Fail(failure, "active-user");
    AssistService.StatActiveUser();
    AwaitAll();
  }
  std::string rows = folder.Get("data/server/failed-calls.txt");
  EXPECT_EQ(std::ranges::count(rows, '\n'), 3) << rows;
  EXPECT_NE(rows.find("HTTP 500"), rows.npos);
  EXPECT_NE(rows.find("403 签名验证失败"), rows.npos);
}

}  // namespace sprout
