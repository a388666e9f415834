/*
 * Checks what the clients send to a local server and what their callers hear back: parameters,
 * headers and signatures, decrypted replies, repeated calls and the check of the server's
 * certificate. A test fills replies before it calls, waits with AwaitAll, and then reads the
 * requests recorded by the server. The fixture for most tests stores the certificate in advance.
 * The last test starts without it and watches how the key is fetched.
 */
#include "net/ApiClient.h"

#include "net/Pinning.h"
#include "net/Signature.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/Encryption.h"
#include "platform/PreferenceKeys.h"
#include "tests/net/ApiTest.h"

namespace sprout {

class ApiClientTest : public ApiTest {
 protected:
  ApiClientTest() { AppConstSpell::UserDefault_PubKey.Set(EncodeBase64(certificate.der)); }

  // Returns the newest recorded request, so the call must have ended before the list is read. The
  // lock is needed because the server adds requests from its own threads. If nothing arrived, the
  // result is an empty record.
  Asked Ask(const ApiClient& client, std::string path) {
    client.CallAPI("https://api.sprout.test/" + path);
    AwaitAll();
    std::lock_guard guard(lock);
    return asked.empty() ? Asked() : asked.back();
  }
  // Starts at the question mark, takes the text up to the next equals sign, and jumps to the next
  // ampersand. "/x?a=B/c&platform=android" gives "a platform ". Without a question mark the search
  // returns npos, the loop does not run, and the result is empty.
  static std::string ParameterNames(const Asked& request) {
    std::string names;
    for (size_t at = request.target.find('?'); at < request.target.size();
         at = request.target.find('&', at + 1))
      names += request.target.substr(at + 1, request.target.find('=', at) - at - 1) + " ";
    return names;
  }
};

TEST_F(ApiClientTest, SendsTheParametersOfEachBackEnd) {
  device->answers["GetUmConfigTag"] = "Huawei";
  device->answers["getStrOaid"] = "advert";
  SetPinyinChannel("Huawei");
  for (const SubApp* app : {&SubApps::Chinese, &SubApps::English, &SubApps::Math}) {
    // Every sub-app gets its own number and token, for example 23 and "math", so a client that
    // reads the values of another sub-app is noticed.
    app->Key(UserDefaultKey::UserId).Set(20 + static_cast<int>(app->type));
    app->Key(UserDefaultKey::UserToken).Set(std::string(app->word));
  }
  KnowledgeUserDefaultKey::UserToken.Set("knowledge");  // a token without a learner's number
  // None of the rows below expects this token, so a client that sends it by mistake fails the
  // test.
  AppConstSpell::UserDefault_UserToken.Set("pinyin");
  // NetworkService follows the current sub-app. This is why the row "current" expects the token,
  // number and channel of mathematics.
  LevelSceneHelper::appType = AppType::Math;

  const std::string all = "a platform channel_id device framework_ver oaid user_token ";
  const std::string withoutAdvert = "a platform channel_id device framework_ver user_token ";
  const std::string centre = "a platform channel_id device framework_ver oaid ";
  struct Case {
    const char* name;
    ApiClient client;
    std::string parameters, token, userId, encrypt;
    Channel channel;
  };
  for (auto& [name, client, parameters, token, userId, encrypt, channel] : std::vector<Case>{
           {"literacy", ChineseNetworkService(), all, "chinese", "20", "1", FindChannel("chinese", "Huawei")},
           {"current", NetworkService(), withoutAdvert, "math", "23", "(none)",
            FindChannel("math", "Huawei")},
           {"math", MathNetworkService(), all, "math", "23", "1", FindChannel("math", "Huawei")},
           {"knowledge", KnowledgeNetworkService(), all, "knowledge", "1", "1",
            FindChannel("knowledge", "Huawei")},
           {"english", EnglishNetworkService(), withoutAdvert, "english", "22", "1",
            FindChannel("english", "Huawei")},
           {"centre", CenterkService(), centre, "", "(none)", "(none)", FindChannel("centre", "Huawei")},
           {"song", CenterkServiceForSong(), centre, "", "(none)", "(none)", {11, Setting{"salts.song"}}},
           {"key", CommonNetworkSpell(true), "a platform channel_id device framework_ver ", "", "(none)",
            "(none)", FindChannel("centre", "Huawei")},
       }) {
    // The address already has a parameter, so the client has to append its own with an ampersand.
    // The capital letter and the slash in the value must reach the server unchanged.
    Asked request = Ask(client, "v1/x?a=B/c");
    EXPECT_EQ(ParameterNames(request), parameters) << name;
    // One comparison covers both kinds of client. With the token "math" the address must end in
    // "user_token=math"; with an empty token it must not end in "user_token=".
    EXPECT_EQ(request.target.ends_with("user_token=" + token), !token.empty()) << name;
    EXPECT_EQ(request.Header("user-id"), userId) << name;
    EXPECT_EQ(request.Header("encrypt"), encrypt) << name;
    EXPECT_EQ(request.Header("channel-id"), std::to_string(channel.id)) << name;
    // The signature covers the complete target, including the parameters that the client appended,
    // and uses the tag of the row's channel.
    EXPECT_EQ(request.Header("app-sign"), SignatureOf(request.target, channel.tag)) << name;
  }
  // The knowledge token is still stored here, but a login request must go out without it.
  Asked login = Ask(KnowledgeNetworkService(), "v1/user/login-by-guest");
  EXPECT_EQ(login.target.find("user_token"), login.target.npos);
}

// In the second address the name "device" occurs inside "device_id". That is enough for the client
// to leave out its own device parameter, although no parameter has exactly this name.
TEST_F(ApiClientTest, SendsTheParametersOfThePinyinBackEnd) {
  AppConstSpell::UserDefault_UserToken.Set("token");
  Asked request = Ask(NetworkServiceSpell(), "pinyin/v1/service/timestamp");
  EXPECT_EQ(request.target,
            "/pinyin/v1/service/timestamp?abc=1&channel_id=3&platform=android&device=1.0&framework_ver=1.0");
  // The time is part of the signature, so the expected value is computed with the time from the
  // header. The test's own clock could already be a second further.
  int64_t time = std::stoll(request.Header("timestamp"));
  EXPECT_NEAR(double(time), double(ApplicationUtil::ServerTime()), 2);
  EXPECT_EQ(request.Header("sign"), PinyinSignatureOf(request.target, 3, time, PinyinChannel().tag));
  EXPECT_EQ(request.Header("user-token"), "token");
  EXPECT_EQ(request.Header("app-sign"), "(none)");
  // A parameter is left out if its name already occurs in the address.
  EXPECT_EQ(ParameterNames(Ask(NetworkServiceSpell(), "v1/ad?device_id=x&platform=android")),
            "device_id platform channel_id framework_ver ");
}

TEST_F(ApiClientTest, SignsTheAddressAsItIsWritten) {
  // The address mixes plain characters with an escape that is already there. On the wire the
  // Chinese characters and the space are escaped, while "%2F" stays as it is and does not become
  // "%252F". The signature is computed over the form before this escaping.
  Asked request = Ask(MathNetworkService(), "v1/x?name=小 明&b=%2F");
  EXPECT_TRUE(request.target.starts_with("/v1/x?name=%E5%B0%8F%20%E6%98%8E&b=%2F&"));
  EXPECT_TRUE(AsWritten(request.target).starts_with("/v1/x?name=小 明&b=%2F&"));
  EXPECT_EQ(request.Header("app-sign"),
            SignatureOf(AsWritten(request.target), ApplicationUtil::GetChannelTags("math")));
}

TEST_F(ApiClientTest, EveryCallGetsExactlyOneAnswer) {
  replies = {{"fine", R"({"err_code":0,"data":1})"},
             {"refused", R"({"err_code":5,"data":1})"},
             {"page", "<html>"},
             {"missing", "404"},
             {"denied", "401"}};
  // Collects a list for each path, so a second answer to the same call would appear as an extra
  // entry and a lost answer as a missing path.
  std::map<std::string, std::vector<std::string>> heard;
  auto ask = [&](std::string path, auto call) {
    call("https://api.sprout.test/" + path, [&, path](ApiReply reply) {
      heard[path].push_back((reply.ok ? "ok " : "failed ") + reply.text);
      // The exception comes after the answer was noted. It must neither lead to a second answer
      // for this call nor keep the other calls from theirs.
      throw std::runtime_error("a screen that is gone");
    });
  };
  MathNetworkService client;
  auto get = [&](std::string url, ApiCallback callback) { client.CallAPI(url, callback); };
  for (const char* path : {"fine", "refused", "page", "missing", "denied"}) ask(path, get);
  // An upload counts as successful whatever the server replies. It fails only if the connection is lost.
  ask("upload/missing", [&](std::string url, ApiCallback callback) {
    client.PostUploadFile(url, {{"key", "1"}}, "a.wav", "bytes", callback);
  });
  AwaitAll();
  // The network is switched off only after the earlier calls have ended, otherwise they could fail
  // with the offline message too.
  SetNetwork(false);
  ask("offline", get);
  AwaitAll();
  SetNetwork(true);
  std::map<std::string, std::vector<std::string>> expected{
      {"fine", {R"(ok {"err_code":0,"data":1})"}},
      {"refused", {R"(ok {"err_code":5,"data":1})"}},
      {"page", {"ok <html>"}},
      {"missing", {"failed 网络连接异常，错误码：404"}},
      {"denied", {"failed 网络连接异常，错误码：401"}},
      {"upload/missing", {"ok 404"}},
      {"offline", {"failed 连接服务器失败，请检查网络连接是否正常"}}};
  // The flag ok says that the server answered the request, not that it agreed: err_code 5 and even
  // an HTML page arrive as ok, whereas the status codes 404 and 401 do not.
  EXPECT_EQ(heard, expected);
}

TEST_F(ApiClientTest, DecryptsReplies) {
  // The encrypted text is a complete reply of its own, with the current time as response_time. The
  // caller must receive this inner text, not the envelope around it. The reply "old" lacks the
  // time and is answered with the decryption error message instead.
  std::string inner =
      fmt::format(R"({{"err_code":0,"data":{{"response_time":{}}}}})", ApplicationUtil::ServerTime());
  replies["new"] = fmt::format(R"({{"err_code":0,"data":"{}"}})", ApplicationUtil::AESEncrypt(inner));
  replies["old"] = fmt::format(R"({{"err_code":0,"data":"{}"}})",
                               ApplicationUtil::AESEncrypt(R"({"err_code":0,"data":{}})"));
  std::vector<std::string> heard;
  for (const char* path : {"new", "old"}) {
    NetworkServiceSpell().PostAPI(
        "https://api.sprout.test/" + std::string(path), {{"a", "1"}},
        [&](ApiReply reply) { heard.push_back(reply.text); }, true);
    // Waiting inside the loop keeps the answers in the order of the paths, on which the comparison
    // below relies.
    AwaitAll();
  }
  EXPECT_EQ(heard, (std::vector<std::string>{inner, std::string(ApplicationUtil::DecryptErrorMsg)}));
}

// The device believes that it is 2006, as after a start with an empty battery.
TEST_F(ApiClientTest, RepeatsACallThatWasRefusedForItsWrongTime) {
  // The product is 630,720,000 seconds, which still fits into an int. The stored difference is
  // made wrong while the clock itself stays right, so the times that clients derive from it are
  // twenty years off.
  constexpr int TwentyYears = 20 * 365 * 86400;
  UserDefaultKey::TimeSpan.Set(-TwentyYears);
  // This reply never changes, so the repeated calls are refused as well. Their callers must then
  // hear the refusal, once for each call.
  replies["refused"] = R"({"err_code":403,"data":null})";
  replies["server/setting"] = fmt::format(R"({{"err_code":0,"data":{{"server_time":{}}}}})", time(nullptr));
  int answers = 0;
  auto ask = [&] {
    EnglishNetworkService().CallAPI("https://api.sprout.test/refused", [&](ApiReply) { ++answers; });
  };
  ask();
  ask();
  AwaitAll();
  EXPECT_EQ(answers, 2);
  // Both refused calls share one request for the server's time. Each of them is then sent a second
  // time, which makes 2 + 2 = 4 requests.
  EXPECT_EQ(AskedFor("server/setting").size(), 1u);
  ASSERT_EQ(AskedFor("refused").size(), 4u) << "each was sent again";
  EXPECT_LT(std::abs(std::stoll(AskedFor("refused").back().Header("ts")) - time(nullptr)), 60);

  ask();
  AwaitAll();
  EXPECT_EQ(answers, 3);
  // The time is right by now, so a further 403 must have another cause and is passed on without a
  // repeat: 4 + 1 = 5. Repeating it regardless could go on without end.
  EXPECT_EQ(AskedFor("refused").size(), 5u) << "not for its time";
}

using PinningTest = ApiTest;

TEST(Pinning, AcceptsRenewedCertificatesButNoOtherKey) {
  // The first argument is the remaining validity in seconds, so -10 gives a certificate that has
  // already expired. The second names a certificate whose key is used again; without it a new key
  // is made.
  Certificate known, renewed(7200, &known), other, old(-10, &known);
  int64_t now = time(nullptr);
  EXPECT_EQ(Pinning::Judge(known.der, known.der, now), Pinning::Verdict::Accepted);
  EXPECT_EQ(Pinning::Judge(renewed.der, known.der, now), Pinning::Verdict::Accepted);
  // Only the key of the stored certificate counts. That it has expired does not matter, as long as
  // the certificate presented by the server is still valid.
  EXPECT_EQ(Pinning::Judge(renewed.der, old.der, now), Pinning::Verdict::Accepted);
  EXPECT_EQ(Pinning::Judge(other.der, known.der, now), Pinning::Verdict::OtherKey);
  EXPECT_EQ(Pinning::Judge(old.der, known.der, now), Pinning::Verdict::Expired);
  EXPECT_EQ(Pinning::Judge(known.der, known.der, now + 86400), Pinning::Verdict::Expired);
}

TEST_F(PinningTest, LoadsTheKeyOncePerRunAndTrustsNoOther) {
  // Puts the pinning into the state of a new run, so that the key has to be requested again.
  Pinning::Restart();
  auto ask = [&] {
    bool answered = false;
    MathNetworkService().CallAPI("https://api.sprout.test/x", [&](ApiReply reply) { answered = reply.ok; });
    AwaitAll();
    return answered;
  };
  // An unreadable key must not block the call. It is not stored either, so the next call can ask
  // for the key again.
  replies["ssl-public-key"] = R"({"err_code":0,"data":"nonsense"})";
  EXPECT_TRUE(ask());
  EXPECT_EQ(ApplicationUtilSpell::PublicKey(), "");

  replies["ssl-public-key"] = fmt::format(R"({{"err_code":0,"data":"{}"}})",
                                          ApplicationUtil::AESEncrypt(EncodeBase64(certificate.der)));
  // The three calls start without waiting for each other, so all of them need the key while it is
  // still being loaded.
  for (int i = 0; i < 3; ++i) MathNetworkService().CallAPI("https://api.sprout.test/x");
  AwaitAll();
  // The server's public key was requested twice: once without success, and once for the three calls together.
  EXPECT_EQ(AskedFor("ssl-public-key").size(), 2u);
  EXPECT_EQ(ApplicationUtilSpell::PublicKey(), EncodeBase64(certificate.der));
  EXPECT_TRUE(ask());

  // A newly made certificate has a key of its own, so the stored key no longer fits the server.
  // The call must fail, and the client must not fetch the key again to get past the mismatch: the
  // count stays at two.
  AppConstSpell::UserDefault_PubKey.Set(EncodeBase64(Certificate().der));
  EXPECT_FALSE(ask());
  EXPECT_EQ(AskedFor("ssl-public-key").size(), 2u);
}

}  // namespace sprout
