#include "engine/core/World.h"
#include "pinyin/downloads/PinyinBackground.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/progress/ProgressService.h"
#include "platform/ApplicationUtil.h"
#include "resources/download/DownloadHelper.h"
#include "resources/queues/LevelQueue.h"
#include "tests/platform/TestDevice.h"
#include "ui/GameManager.h"
#include "ui/ParentalGate.h"

namespace sprout {

// A parental gate that records the questions.
struct TestGate : ParentalGate {
  void ShowParentalgate(Action correct, Action cancel, std::string, std::string) override {
    ++asked;
    passed = std::move(correct);
    closed = std::move(cancel);
  }
  bool IsShowParentalgate() const override { return false; }
  static inline int asked = 0;
  static inline Action passed, closed;
};
DESCRIBE(TestGate);

namespace {

class PermissionTest : public DeviceTest {
 protected:
  PermissionTest() {
    folder.Put(
        "builtin/Prefabs/GameManager.json",
        R"({"name":"GameManager","GameManager":{},"children":[{"name":"ParentalgateUI","TestGate":{}}]})");
    Folders::Set(folder / "builtin", folder / "data");
    TestGate::asked = 0;
    ApplicationUtil::AlreadyRemind4GDay = ApplicationUtil::AlreadyRemind4GDayMath = 0;
  }
  ~PermissionTest() override {
    GameManager::DestoryInstance();
    ApplicationUtil::AlreadyRemind4GDay = ApplicationUtil::AlreadyRemind4GDayMath = 0;
  }
  static void Set(const char* key, int value) {
    Preferences::Set(fmt::format("kUserDefault_{}", key), value);
  }
};

TEST_F(PermissionTest, ParentsDecideOverMobileData) {
  struct Case {
    Reachability network;
    int forbidden, asks;
    bool expected;
    const char* message;
  };
  for (auto& [network, forbidden, asks, expected, message] :
       std::vector<Case>{{Reachability::Wifi, 1, 1, true, ""},
                         {Reachability::Mobile, 0, 0, true, ""},
                         {Reachability::Mobile, 1, 1, false, "当前设置为4G网络环境下，不允许下载！"},
                         {Reachability::None, 0, 0, false, "网络不好，请联系家长。"}}) {
    device->network = network;
    Set("Allow4GDownload", forbidden);
    Set("DownloadCheckByParent", asks);
    std::string told;
    EXPECT_EQ(DownloadHelper::CheckPermissions({}, [&](std::string text) { told = text; }), expected);
    EXPECT_EQ(told, message);
  }
  EXPECT_EQ(TestGate::asked, 0);
}

TEST_F(PermissionTest, AParentIsAskedOnceADay) {
  device->network = Reachability::Mobile;
  Set("DownloadCheckByParent", 1);
  std::string answers;
  auto ask = [&](bool noAlert = false) {
    return DownloadHelper::CheckPermissions([&](bool passed) { answers += passed ? 'y' : 'n'; }, {}, noAlert);
  };
  EXPECT_FALSE(ask(true));
  EXPECT_EQ(TestGate::asked, 0) << "nobody is asked in the background";
  EXPECT_FALSE(ask());
  TestGate::closed();
  EXPECT_FALSE(ask());
  TestGate::passed();
  EXPECT_EQ(answers, "ny");
  EXPECT_TRUE(ask() && ask(true));
  LevelSceneHelper::appType = AppType::Math;
  EXPECT_FALSE(ask()) << "each application asks for itself";
  EXPECT_EQ(TestGate::asked, 3);
}

TEST_F(PermissionTest, ARefusalAppliesToTheWholeQueue) {
  device->network = Reachability::Mobile;
  Set("DownloadCheckByParent", 1);
  auto queue = std::make_shared<LevelQueue>();
  bool hasQuit = false;
  queue->OnQueueQuit.Add([&](std::string) { hasQuit = true; });
  for (int id : {1, 2}) {  // packages without which the lesson can still be played
    auto package = std::make_shared<ResInfo>();
    package->LevelId = id;
    package->LevelFile = "https://x/a.zip";
    queue->AddItem(std::make_shared<DownloadQueueItem>(package, true));
  }
  queue->Start();
  TestGate::closed();
  EXPECT_TRUE(hasQuit);
  EXPECT_EQ(TestGate::asked, 1);
}

TEST_F(PermissionTest, PinyinDownloadsSomeLessonsInAdvance) {
  // Without a network, the packages keep waiting, so the test can count them.
  device->network = Reachability::None;
  auto& list = LevelResListServiceSpell::getInstance();
  for (int lesson = 1; lesson <= 20; ++lesson) {
    LevelResInfoSpell row;
    row.ResId = std::to_string(lesson);
    row.LevelId = lesson;
    row.LevelFile = "https://x/a.zip";
    list.UpdateList({row});
  }
  const auto packages = list.GetList();
  packages[2]->IsNoBgDownload = true;
  packages[3]->DownloadStatus = packages[3]->CompleteStatus();
  for (auto& [lesson, waiting] : {std::pair(5, 7), std::pair(6, 12), std::pair(11, 17)}) {
    std::vector<StudyProgressInfoPinYin> done;
    for (int id = 1; id < lesson; ++id) done.push_back({.LevelId = id, .Game = 100});
    ProgressService::getInstance().SetList(done);
    DownloadLevelServiceSpell::DestoryInstance();
    DownloadLevelBehaviour().BackgroundDownloadRes(true);
    EXPECT_EQ(DownloadLevelServiceSpell::getInstance().Waiting(), size_t(waiting)) << lesson;
  }
  LevelResListServiceSpell::DestoryInstance();
  ProgressService::DestoryInstance();
  DownloadLevelServiceSpell::DestoryInstance();
}

}  // namespace
}  // namespace sprout
