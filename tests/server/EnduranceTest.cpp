// The application and its back ends when one of them fails.
#include <malloc.h>

#include "accounts/AccountClient.h"
#include "accounts/UserDalSpell.h"
#include "engine/core/Log.h"
#include "engine/files/Digest.h"
#include "net/ApiProfile.h"
#include "platform/PreferenceKeys.h"
#include "tests/ServedTest.h"

namespace sprout {
namespace {

class EnduranceTest : public ServedTest {
 protected:
  const std::string url = MathAppConst::ApiHost + "v1/server/setting";
  static size_t OpenFiles() {
    return std::distance(std::filesystem::directory_iterator("/proc/self/fd"), {});
  }
};

TEST_F(EnduranceTest, EachRequestIsAnsweredOnce) {
  ApiProfile impatient = ApiProfiles::Math;
  impatient.timeout = 2;
  const ApiClient client(impatient);
  std::vector<int> answers;
  int good = 0;
  auto ask = [&](int count) {
    for (int i = 0; i < count; ++i) {
      const size_t id = answers.size();
      answers.push_back(0);
      client.CallAPI(url, [&, id](ApiReply reply) {
        ++answers[id];
        good += GetModel<Record>(reply).Code == 0;
      });
    }
  };
  ask(20);
  AwaitAll();
  EXPECT_EQ(good, 20);
  for (auto failure : {ServerFailure::Late, ServerFailure::CutOff, ServerFailure::WrongBytes,
                       ServerFailure::ErrorPage, ServerFailure::WrongSignature}) {
    server->Fail(failure, "setting", 5, 4);
    good = 0;
    ask(20);
    AwaitAll();
    EXPECT_EQ(good, 15) << static_cast<int>(failure);
  }
  ask(50);
  server.reset();
  ask(20);
  SetNetwork(false);
  ask(20);
  AwaitAll();
  SetNetwork(true);
  EXPECT_EQ(std::ranges::count(answers, 1), std::ssize(answers));
}

Task AskAndCount(std::string url, std::shared_ptr<int> answers) {
  const ApiReply reply = co_await MathNetworkService().Get(url);
  *answers += reply.ok;
}

TEST_F(EnduranceTest, ClosedScreensGetNoReplyButUploadsContinue) {
  auto ofScreen = std::make_shared<int>(0), ofServer = std::make_shared<int>(0);
  Object* screen = Object::Create("screen");
  screen->Add<Component>()->StartTask(AskAndCount(url, ofScreen));
  StartGlobalTask(AskAndCount(url, ofServer));
  Destroy(screen);
  Settle();
  EXPECT_EQ(*ofScreen, 0);
  EXPECT_EQ(*ofServer, 1);
}

TEST_F(EnduranceTest, AcceptsANewCertificateKeyAtTheNextStart) {
  Pinning::GetSignKey(true);
  AwaitAll();
  EXPECT_TRUE(Get(MathNetworkService(), url).ok);
  for (const std::string& file : ListFolder(folder / "server"))
    if (file.ends_with(".pem")) EXPECT_TRUE(Delete(folder / "server/" + file));
  StartAgain();
  EXPECT_FALSE(Get(MathNetworkService(), url).ok);
  EXPECT_FALSE(Get(MathNetworkService(), url).ok);
  Pinning::Restart();
  Pinning::GetSignKey(true);
  AwaitAll();
  EXPECT_TRUE(Get(MathNetworkService(), url).ok);
}

// Neither the reports of failed calls nor the log may tell who a learner is.
TEST_F(EnduranceTest, ReportsAndLogsContainNoPersonalData) {
  UserDefaultKey::ProtocolIndex.Set(1);
  UserDefaultKey::DoMainApi.Set("sprout.test");
  SetLogLevel(LogKind::Info);
  std::string log;
  LogIn();
  const int listener = SetLogListener([&](const LogLine& line) { log += line.text + line.trace + "\n"; });
  const std::string mobile = "13812345678", code = "7351", name = "李小红", card = "110101201801011234",
                    token = "t0ken&Of%Mine", sns = "openid=0penId,nick=李小红";
  for (bool refused : {false, true}) {
    if (refused) server->Fail(ServerFailure::WrongSignature, "v1/user/", 1000);
    auto useAll = [&](const auto& client) {
      client.GetCaptcha(mobile, [](auto) {});
      client.GetCaptchaBinding(mobile, [](auto) {});
      client.MobileLogin(mobile, code, [](auto) {});
      client.OneClickLogin(token, [](auto) {});
      client.VerifyToken(5, token, [](auto) {});
      client.WeiXinLogin(sns, [](auto) {});
    };
    useAll(EnglishUserDal());
    useAll(MathUserDal());
    MathUserDal().PostRealNameLogin(name, card, mobile, code, [](auto) {});
    MathUserDal().PostRealName(name, card, [](auto) {});
    MathUserDal().UpdateUserInfo({.NickName = name}, [](auto) {});
    UserDalSpell().MobileLogin(mobile, code, name, card, [](auto) {});
    UserDalSpell().CheckRealVerify(name, card, [](auto) {});
    AwaitAll();
  }
  const std::string table = folder.Get("server/failed-calls.txt");
  EXPECT_GT(std::ranges::count(table, '\n'), 15);
  log += table;
  DeliverLog();
  ClearLogListener(listener);
  for (const std::string& secret : {mobile, code, name, card, token, EscapeUrl(name), EscapeUrl(token),
                                    std::string("0penId"), UserDefaultKey::UserToken.Get()})
    EXPECT_EQ(log.find(secret), log.npos) << secret << log;
}

TEST_F(EnduranceTest, AThousandRequestsLeakNothing) {
  auto ask = [&](int count) {
    for (int i = 0; i < count; ++i) ASSERT_TRUE(Get(MathNetworkService(), url).ok);
    FinishRequests();
  };
  ask(100);
  const size_t files = OpenFiles(), memory = mallinfo2().uordblks;
  ask(1000);
  EXPECT_TRUE(Await([&] { return OpenFiles() <= files; }));
  EXPECT_LT(mallinfo2().uordblks, memory + 200'000);
}

}  // namespace
}  // namespace sprout
