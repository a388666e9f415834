/*
 * Runs a real local server for each test and talks to it over HTTPS through one client. SetUp
 * stores fixed build settings before Restart starts the server. Login keeps the token and user id,
 * and later requests carry that token in their path, so a test logs in once and then acts as that
 * user. The path is completed before it is signed, because the signature is made from it.
 */
#pragma once
// Tests of the local back end alone, with requests like those of the literacy sub-app.
#include <httplib.h>

#include "engine/core/Json.h"
#include "net/Signature.h"
#include "platform/BuildSettings.h"
#include "server/Server.h"
#include "tests/TestFolder.h"

namespace sprout {

// A client that gives up only if the server hangs, and accepts any certificate.
inline std::unique_ptr<httplib::SSLClient> PatientClient(int port) {
  auto client = std::make_unique<httplib::SSLClient>("127.0.0.1", port);
  client->enable_server_certificate_verification(false);
  client->set_read_timeout(60);
  client->set_write_timeout(60);
  return client;
}

class ServerTest : public testing::Test {
 protected:
  void SetUp() override {
    // The salt and the number 3 of the chinese entry are repeated in Ask and Send, so change them
    // together.
    UseBuildSettings(*ParseJson(R"({
      "channels": {"chinese": {"Official": [3, "salt of literacy"]}, "math": {"Official": [3, "salt of math"]}},
      "salts": {"song": "song salt", "pinyinCentre": "centre salt"},
      "keys": {"reply": "0123456789abcdef0123456789abcdef", "replyStart": "0123456789abcdef",
               "logApplication": "log id", "logRest": "log key"}})"));
    Restart();
  }

  // The folders stay the same, so a test can call this again to see what a new server finds in the
  // data of the previous one. ASSERT_TRUE leaves just this method: after a failed start, server
  // and client are null.
  void Restart(std::function<void(ServerSetup&)> change = {}) {
    // The client keeps its connection alive, so it is closed before the server at the other end.
    // Both are gone before the next server starts on the same folders.
    client.reset();
    server.reset();
    ServerSetup setup{
        .dataFolder = folder / "data/server", .contentFolder = folder / "content", .canFail = true};
    setup.message = [this](const std::string&, const std::string& text) {
      // Keeps the last four characters. A shorter text would make the start position wrap round,
      // and substr would throw.
      code = text.substr(text.size() - 4);
    };
    if (change) change(setup);
    auto started = StartServer(setup);
    ASSERT_TRUE(started) << started.error().detail;
    server = std::move(*started);
    client = PatientClient(server->Port());
    client->set_keep_alive(true);
    client->set_tcp_nodelay(true);
  }

  // Sends a request with a signature like that of the literacy sub-app. With a form, it is a POST request.
  httplib::Result Ask(std::string path, httplib::Params form = {}, httplib::Headers headers = {}) {
    // "/a" becomes "/a?platform=android" and "/a?b=1" becomes "/a?b=1&platform=android". The token
    // can therefore follow with "&" in both cases.
    path += path.find('?') == path.npos ? "?platform=android" : "&platform=android";
    if (!token.empty()) path += "&user_token=" + token;
    httplib::Headers all{{"ts", std::to_string(time(nullptr))},
                         {"app-sign", SignatureOf(path, "salt of literacy")},
                         {"channel-id", "3"},
                         {"device-id", device}};
    for (auto& [name, value] : headers) {
      // Headers can hold several values for one name, so the default must go first or both would
      // be sent.
      all.erase(name);
      all.emplace(name, value);
    }
    return form.empty() ? client->Get(path, all) : client->Post(path, all, form);
  }
  Value Reply(const std::string& path, httplib::Params form = {}, httplib::Headers headers = {}) {
    const auto answer = Ask(path, std::move(form), std::move(headers));
    return answer ? ParseJson(answer->body).ValueOr("no JSON") : Value("no answer");
  }
  // Uploads files like the literacy sub-app.
  Value Send(std::string path, httplib::MultipartFormDataItems parts) {
    // Unlike Ask, this adds no platform, so the path may have no query yet and the separator must
    // be chosen.
    if (!token.empty()) path += (path.find('?') == path.npos ? "?user_token=" : "&user_token=") + token;
    const httplib::Headers headers{{"ts", std::to_string(time(nullptr))},
                                   {"app-sign", SignatureOf(path, "salt of literacy")},
                                   {"channel-id", "3"}};
    const auto answer = client->Post(path, headers, parts);
    return answer ? ParseJson(answer->body).ValueOr("no JSON") : Value("no answer");
  }
  Value Login(const std::string& base = "/chinese/") {
    // A token from an earlier login is still sent with this request. The answer is read without a
    // check, so call this where the login must succeed.
    Value user = Reply(base + "v1/user/login-by-guest", {{"device_id", device}})["data"];
    token = *user["user_token"].AsText();
    id = *user["user_id"].AsInt();
    return user;
  }
  std::string Mine(const std::string& path) { return path + "?user_id=" + std::to_string(id); }

  // Declared first and so destroyed last, after the client and the server that works in this
  // folder.
  TestFolder folder;
  std::unique_ptr<LocalServer> server;
  std::unique_ptr<httplib::SSLClient> client;
  std::string device = "tablet", token, code;
  int64_t id = 0;
};

}  // namespace sprout
