#pragma once
// A test with the local back end, on a simulated phone whose learner is logged in.
#include "engine/core/Frame.h"
#include "net/ApiClient.h"
#include "net/Pinning.h"
#include "platform/AppConst.h"
#include "platform/PreferenceKeys.h"
#include "server/Server.h"
#include "tests/TestServer.h"
#include "tests/platform/TestDevice.h"

namespace sprout {

class ServedTest : public DeviceTest {
 protected:
  ServedTest() {
    SetLogLevel(LogKind::Warning);  // leaves out the log lines for every reply
    StartAgain();
    Pinning::Restart();
  }
  ~ServedTest() override {
    SetLogLevel(LogKind::Info);
    FinishRequests();
    RouteDomain("", "", {});
  }
  void StartAgain() {
    FinishRequests();
    server.reset();
    auto started = StartServer({.dataFolder = folder / "server",
                                .contentFolder = folder / "content",
                                .isPrivate = true,
                                .canFail = true});
    ASSERT_TRUE(started) << started.error().detail;
    server = std::move(*started);
    RouteDomain("sprout.test", server->Address(),
                [der = server->CertificateDer()](std::string_view shown) { return shown == der; });
  }

  ApiReply Get(const ApiClient& client, const std::string& url) {
    std::optional<ApiReply> reply;
    client.CallAPI(url, [&](ApiReply given) { reply = std::move(given); });
    EXPECT_TRUE(Await([&] { return reply.has_value(); })) << url;
    return reply.value_or(ApiReply());
  }
  ApiReply Post(const ApiClient& client, const std::string& url, ApiForm form) {
    std::optional<ApiReply> reply;
    client.PostAPI(url, std::move(form), [&](ApiReply given) { reply = std::move(given); }, true);
    EXPECT_TRUE(Await([&] { return reply.has_value(); })) << url;
    return reply.value_or(ApiReply());
  }

  // Logs in to the literacy sub-app as a guest, with the account of the named device.
  void LogIn(const std::string& deviceId = "tablet") {
    const ApiReply login =
        Post(ChineseNetworkService(), AppConst::ApiHost + "v1/user/login-by-guest?version=1.0",
             {{"device_id", deviceId}, {"login_device", "test"}});
    UserDefaultKey::UserId.Set(JsonDataConverter::GetInt(login.Json()["data"], "user_id"));
    UserDefaultKey::UserToken.Set(JsonDataConverter::GetString(login.Json()["data"], "user_token"));
    ASSERT_GT(UserDefaultKey::UserId.Get(), 0) << login.text;
  }

  std::unique_ptr<LocalServer> server;
};

}  // namespace sprout
