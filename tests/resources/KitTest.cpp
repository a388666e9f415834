#include "engine/files/Bundles.h"
#include "engine/files/Digest.h"
#include "platform/PathHelper.h"
#include "resources/kit/CGNetRequestQueue.h"
#include "resources/kit/CGNetWork.h"
#include "resources/kit/CGObject.h"
#include "resources/kit/EngineDownloadUtil.h"
#include "resources/kit/EngineStringEncryptUtil.h"
#include "tests/TestServer.h"
#include "tests/Waiting.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

struct BookKit : DeviceTest {
  // Removes the object "GameManager", which is created when a message is shown.
  ~BookKit() override { CGObject::DestroyImmediate("GameManager"); }
  static std::string Path(const std::string& name) { return PathHelper::GetSaveDirectory() + name; }
  static std::string Put(const std::string& name) {
    EXPECT_TRUE(WriteFile(Path(name), name));
    return "file://" + Path(name);
  }
  static void Run(double seconds) {
    for (double passed = 0; passed < seconds; passed += 0.1) {
      Pass(0.1);
      AwaitAll();
    }
  }
};

TEST_F(BookKit, AQueueRetriesWithPausesUntilItsBatchIsRemoved) {
  std::string got;
  auto note = [&](const WebReply& reply) { got += reply.body; };
  CGObject::NetRequest("data", {{.url = "file://" + Path("b")}, note});
  CGObject::NetRequest("data", {{.url = Put("a")}, note});
  Run(0.3);
  Put("b");
  Run(0.2);
  EXPECT_EQ(got, "a");
  EXPECT_TRUE(FindObject("CGNet_Agent_data"));
  Run(2);
  EXPECT_EQ(got, "ab");
  EXPECT_FALSE(FindObject("CGNet_Agent_data"));
}

TEST_F(BookKit, ADownloadIsRetriedAfterItsScreenClosesAndReportsAFailedWrite) {
  auto* screen = Object::Create("screen")->Add<CGNetSimulatedQueue>();
  std::vector<std::string> results;
  auto note = [&](std::string path) { results.push_back(path); };
  const int id = EngineDownloadUtil::DownLoadFile(screen, "file://" + Path("late"), Path("copy"), note);
  EngineDownloadUtil::DownLoadFile(screen, Put("file"), Path("file/below"), note);
  Run(0.4);
  EXPECT_TRUE(EngineDownloadUtil::GetRequest(id));
  Destroy(screen->object);
  Put("late");
  Run(2);
  EXPECT_EQ(results, (std::vector<std::string>{"", Path("copy")}));
  EXPECT_EQ(*ReadFile(Path("copy")), "late");
  EXPECT_FALSE(EngineDownloadUtil::GetRequest(id));
}

TEST_F(BookKit, ASingleRequestAnswersOnce) {
  std::vector<bool> answers;
  for (const std::string& url : {Put("a"), "file://" + Path("none")}) {
    StartGlobalTask(CGNetWork::Get<WebReply>(url, [&](bool isOk, WebReply) { answers.push_back(isOk); }));
    Run(0.4);
  }
  EXPECT_EQ(answers, (std::vector{true, false}));
}

TEST_F(BookKit, TheQueueReportsALostNetworkOnceAndWaits) {
  auto* queue = Object::Create("queue")->Add<CGNetRequestQueue>();
  int lost = 0, batches = 0;
  queue->networkError = [&] { ++lost; };
  queue->all_done = [&] { ++batches; };
  queue->AddUriTask({{.url = Put("a")}, [](const WebReply&) { throw std::runtime_error("not for me"); }});
  queue->AddUriTask({{.url = Put("b")}});
  device->network = Reachability::None;
  Run(4.5);
  EXPECT_EQ(lost, 0);
  Run(7);
  device->network = Reachability::Wifi;
  Run(0.5);
  EXPECT_EQ(lost, 1);
  EXPECT_EQ(batches, 0);
  queue->Retry();
  Run(0.5);
  EXPECT_EQ(batches, 1);

  queue->Pause();
  queue->AddUriTask({{.url = Put("c")}});
  Run(0.5);
  EXPECT_EQ(batches, 1);
  queue->Retry();
  Run(0.5);
  EXPECT_EQ(batches, 2);
}

TEST_F(BookKit, OpensBundlesAndRefusesOtherFiles) {
  // A zip archive with one entry "a", whose content is "b".
  ASSERT_TRUE(WriteFile(
      Path("zip"), *DecodeBase64("UEsDBBQAAAAAAAAAIQD5775xAQAAAAEAAAABAAAAYWJQSwECFAMUAAAAAAAAACEA+e++"
                                 "cQEAAAABAAAAAQAAAAAAAAAAAAAAgAEAAAAAYVBLBQYAAAAAAQABAC8AAAAgAAAAAAA=")));
  std::vector<std::string> entries;
  for (const std::string& url : {Put("text"), "file://" + Path("zip")})
    EngineDownloadUtil::DownLoadAssetBundle(
        &EngineDownloadUtil::DownloadAgent(), url,
        [&](std::shared_ptr<Bundle> bundle) { entries.push_back(bundle->Read("a").ValueOr("?")); });
  Run(0.5);
  EXPECT_EQ(entries, std::vector<std::string>{"b"});
}

TEST_F(BookKit, TheThirdFailureStopsTheOtherDownloadsAndAlerts) {
  const std::string missing = "file://" + Path("missing"), late = "file://" + Path("late");
  EngineDownloadClass::DownLoadTexture(missing, {});
  Run(1.3);
  EXPECT_EQ(EngineDownloadClass::GetDownloadStatus(missing), 2);
  EXPECT_FALSE(FindObject("GameManager"));
  bool hasCome = false;
  EngineDownloadClass::DownLoadTexture(late, [&](Asset<Picture>) { hasCome = true; });
  Run(0.9);
  ASSERT_TRUE(WriteFile(Path("late"), Picture::EncodePng(1, 1, std::vector<Pixel>(1))));
  Run(3);
  EXPECT_TRUE(FindObject("GameManager"));
  EXPECT_FALSE(hasCome);
  EngineDownloadClass::DownLoadTexture(late, [&](Asset<Picture>) { hasCome = true; });
  Run(0.4);
  EXPECT_TRUE(hasCome);
  EXPECT_EQ(EngineDownloadClass::GetDownloadStatus(late), 0);
}

TEST(BookTexts, AreEscapedAndLimitedToSimplifiedCharacters) {
  using namespace EngineStringEncryptUtil;
  EXPECT_EQ(StringToUnicode("A字😀"), R"(\u0041\u5B57\uD83D\uDE00)");
  EXPECT_EQ(*UnicodeToString(StringToUnicode("A字😀") + "x"), "A字😀");
  EXPECT_FALSE(UnicodeToString("xx00G1"));
  EXPECT_EQ(GB2312ToUTF8("汉漢a"), "汉?a");
}

}  // namespace
}  // namespace sprout
