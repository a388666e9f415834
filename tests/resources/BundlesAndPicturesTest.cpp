/*
 * Checks how bundles of resources and scenes replace each other, how pictures are downloaded,
 * stored and shown, and how queued jobs run. The bundle tests pack small folders, run a loading
 * task and read its outcome from messages on the bus. The picture tests use a local server that
 * counts its requests and can be told to send broken data, so a test can tell a stored picture
 * from a new download. The objects that load pictures are shared, and the tests destroy them at
 * the end.
 */
#include "engine/core/Bus.h"
#include "engine/files/Archive.h"
#include "engine/scene/Scenes.h"
#include "platform/PathHelper.h"
#include "platform/TextHash.h"
#include "resources/download/LoadFileUtile.h"
#include "resources/download/QueueThread.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "resources/loading/BundleRegistry.h"
#include "tests/net/ApiTest.h"
#include "ui/lists/AutoLayoutItems.h"

namespace sprout {
namespace {

class BundleTest : public testing::Test {
 protected:
  BundleTest() {
    for (const char* level : {"a", "b"}) {
      // Both bundles contain a note of the same name, and its text tells which bundle is in use.
      folder.Put(fmt::format("{}/Assets/Resources/note.txt", level), level);
      folder.Put(fmt::format("{}/Scenes/Level_{}.json", level, level), "{}");
      EXPECT_TRUE(Pack(folder / level, File(level)));
    }
    listeners.push_back(
        Bus::Listen("Main_LoadAssetBundleComplete", [this](std::string path) { Hear("+", path); }));
    listeners.push_back(
        Bus::Listen("Main_LoadAssetBundleFail", [this](std::string path) { Hear("-", path); }));
    listeners.push_back(
        Bus::Listen("Main_LoadSceneBundleComplete", [this](std::string path) { Hear("+", path); }));
    listeners.push_back(
        Bus::Listen("Main_LoadSceneBundleFail", [this](std::string path) { Hear("-", path); }));
  }
  ~BundleTest() override {
    AssetBundleManagerSpell::getInstance().Remove();
    SceneBundleManagerSpell::getInstance().Remove();
  }
  std::string File(std::string_view level) const { return folder / fmt::format("data/{}/resources", level); }
  void Hear(const char* sign, const std::string& path) {
    // The folder's name identifies the bundle: "data/a/resources" is heard as "+a " after a
    // success and as "-a " after a failure. An empty path comes from an empty list.
    heard += path.empty() ? "+nothing " : sign + Paths::Name(Paths::Folder(path)) + " ";
  }
  // Runs a task that loads a bundle. Returns the messages about its success or failure.
  std::string Run(Task task) {
    // Messages of an earlier task would otherwise end the wait below at once.
    heard.clear();
    StartGlobalTask(std::move(task));
    PassUntil([&] { return !heard.empty(); });
    return heard;
  }
  static std::string Note() {
    auto note = ResourcesUtil::Load<TextFile>("note");
    return note ? note->text : "(none)";
  }

  TestFolder folder;
  std::vector<Subscription> listeners;
  std::string heard;
};

TEST_F(BundleTest, ABundleOfAnotherLevelReplacesOneOfTheSameName) {
  auto& bundles = AssetBundleManager::getInstance();
  EXPECT_FALSE(bundles.CheckComplete(File("a")));
  EXPECT_EQ(Run(bundles.loadResourcesBundle(File("a"))), "+a ");
  // This reference is held on purpose, to see that it becomes empty when the bundle is replaced.
  auto note = ResourcesUtil::Load<TextFile>("note");
  EXPECT_EQ(Note(), "a");
  EXPECT_EQ(Run(bundles.loadResourcesBundle(File("b"))), "+b ");
  EXPECT_FALSE(note) << "what was taken from the first is gone";
  EXPECT_EQ(Note(), "b");
  EXPECT_FALSE(bundles.CheckComplete(File("a")) || bundles.GetAssetBundle(File("a")));
  EXPECT_EQ(Run(bundles.loadResourcesBundle(File("none"))), "-none ");
  // Even a failed load has removed the bundle that was there before.
  EXPECT_EQ(Note(), "(none)");
  EXPECT_FALSE(bundles.CheckResourcesBundleLoaded(File("b")));

  EXPECT_EQ(Run(AssetBundleManagerSpell::getInstance().loadResourcesBundle(File("b"))), "+b ");
  EXPECT_EQ(Note(), "b") << "pinyin's bundle serves all";
  AssetBundleManagerSpell::getInstance().Remove();
  EXPECT_EQ(Note(), "(none)");
}

TEST_F(BundleTest, LoadingAListOfScenesIsReportedOnce) {
  auto& scenes = SceneBundleManager::getInstance();
  // The copy has another path but still contains the scene Level_b.
  ASSERT_TRUE(CopyFile(File("b"), folder / "data/c/other"));
  const std::string other = folder / "data/c/other", missing = folder / "data/d/missing";
  // The missing file in the middle causes the only message, yet the bundles before and after it
  // are loaded.
  EXPECT_EQ(Run(scenes.LoadSceneBundle(std::vector{File("a"), missing, other})), "-d ");
  EXPECT_TRUE(scenes.CheckCompleteList({File("a"), other}));
  EXPECT_TRUE(Scenes::Exists("Level_a") && Scenes::Exists("Level_b"));
  // After a success, the single message names the last path of the list.
  EXPECT_EQ(Run(scenes.LoadSceneBundle(std::vector{File("a"), other})), "+c ");
  EXPECT_EQ(Run(scenes.LoadSceneBundle(std::vector<std::string>{})), "+nothing ");
  // Removing pinyin's scene bundles also removes a scene that the other manager has loaded.
  SceneBundleManagerSpell::getInstance().Remove();
  EXPECT_FALSE(Scenes::Exists("Level_a"));
}

// Every address on the server yields the same picture, 3 pixels wide, or text that is no picture.
// The counter and the switch are atomic because the server answers on threads of its own.
class PictureTest : public DeviceTest {
 protected:
  PictureTest() {
    png = Picture::Blank(3, 2, {1, 0, 0, 1})->EncodePng();
    server.Get("/.*", [this](const httplib::Request&, httplib::Response& response) {
      ++requests;
      response.set_content(isBroken ? "no picture" : png, "image/png");
    });
    server.Start();
  }
  // Returns the picture's width, 0 if there is no picture, or −1 if the callback was not called.
  int Width(std::string url) {
    // The callback writes to this local variable, so all requests have to end before the method
    // returns.
    int width = -1;
    AsyncImageBehaviour::Instance()->SetImageBlock(
        std::move(url), [&](Asset<Picture> picture) { width = picture ? picture->width() : 0; });
    AwaitAll();
    return width;
  }
  std::string png;
  std::atomic<int> requests = 0;
  std::atomic<bool> isBroken = false;
  HttpServer server;
};

TEST_F(PictureTest, AreDownloadedOnceAndStored) {
  const std::string url = server / "a.png";
  const std::string file = PathHelper::GetSaveDirectory() + fmt::format("ImageCache/{}.png", TextHash(url));
  EXPECT_EQ(Width(url), 3);
  EXPECT_TRUE(FileExists(file));
  EXPECT_EQ(Width(url), 3);
  EXPECT_EQ(requests, 1);
  // In a PNG file, 20 bytes reach just past the width in the header. The file exists but cannot be
  // decoded, so finding it on the disk is not enough.
  ASSERT_TRUE(WriteFile(file, png.substr(0, 20)));
  EXPECT_EQ(Width(url), 3) << "a damaged one is fetched anew";
  EXPECT_EQ(requests, 2);
  isBroken = true;
  EXPECT_EQ(Width(server / "b.png"), -1);
  // An empty address is answered with no picture, while a failed download does not call the
  // callback at all.
  EXPECT_EQ(Width(""), 0);
  folder.Put("photo.png", png);
  folder.Put("data/Item7/own.png", png);
  EXPECT_EQ(Width(folder / "photo.png"), -1) << "a package's scene could ask for it";
  EXPECT_EQ(Width(folder / "data/Item7/own.png"), 3);
  isBroken = false;
  // A picture of one colour compresses well, but 2100 · 2000 pixels with 4 bytes each take 16.8
  // million bytes in memory. The size of the download would not reveal this.
  png = Picture::Blank(2100, 2000)->EncodePng();
  EXPECT_EQ(Width(server / "avatar.png"), -1) << "a few kilobytes that fill 16 MB for each row of a list";
  Destroy(AsyncImageBehaviour::Instance()->object);
}

TEST_F(PictureTest, AreDownloadedFiveAtATime) {
  auto* pictures = AsyncImageBehaviour::Instance();
  // The failures come first. They have to free their places in the same way as successes, and they
  // store nothing, so the second round asks for all 12 pictures again.
  for (bool fails : {true, false}) {
    isBroken = fails;
    requests = 0;
    for (int i = 0; i < 12; ++i) pictures->DownloadImage(server / fmt::format("{}.png", i), nullptr);
    // Five requests run, and the other seven wait until a place is free.
    EXPECT_EQ(RunningRequests(), 5);
    AwaitAll();
    EXPECT_EQ(requests, 12);
  }
  Destroy(pictures->object);
}

TEST_F(PictureTest, TheLastRequestedPictureIsShown) {
  Object* object = Object::Create("avatar");
  auto* image = object->Add<Image>();
  auto* pictures = AsyncImageBehaviour::Instance();
  pictures->SetImage(server / "a.png", image);
  // The empty address comes while the first picture is still loading. The late picture must not
  // replace the newer choice.
  pictures->SetImage("", image);
  AwaitAll();
  EXPECT_FALSE(image->picture.get());
  pictures->SetImage(server / "a.png", image);
  AwaitAll();
  EXPECT_TRUE(image->picture.get());
  Destroy(object);
  Destroy(pictures->object);
}

TEST_F(PictureTest, AreSmallerAndStoredOnTheDiskWhenMemoryIsShort) {
  // The width is 3, so the halved picture below has the width 3 / 2 = 1 in integer division.
  const int whole = Width(server / "a.png");
  Object* object = Object::Create("book");
  auto* image = object->Add<Image>();
  auto* item = object->Add<AutoLayoutItems>();
  item->url = server / "a.png";
  // The same picture serves as the placeholder and as the one shown, so load can return 0 as long
  // as nothing else has arrived.
  image->picture = item->sp = Picture::Blank(1, 1);
  auto load = [&] {
    item->LoadImg();
    // Several rounds are needed because a failed download is repeated only after some time.
    for (int i = 0; i < 5; ++i) {
      AwaitAll();
      Pass(1);
    }
    return image->Shows(item->sp) ? 0 : image->picture.get()->width();
  };
  isBroken = true;
  EXPECT_EQ(load(), 0);
  isBroken = false;
  EXPECT_EQ(load(), whole / 2) << "it has gone on asking";
  // With the limit 0, memory never counts as short, and the picture stays. With the largest
  // possible limit below, it always does: the picture goes to the disk and the placeholder
  // returns.
  item->littleMemory = 0;
  item->DisposedImg();
  EXPECT_FALSE(image->Shows(item->sp));
  item->littleMemory = INT64_MAX;
  item->DisposedImg();
  AwaitAll();
  EXPECT_TRUE(image->Shows(item->sp) && FileExists(folder / "data/picbookTemps/a"));
  // The server has no usable picture now, so what appears can only come from the folder.
  isBroken = true;
  EXPECT_EQ(load(), whole / 2) << "from the folder, and not halved again";
  object->SetActive(false);
  object->SetActive(true);
  EXPECT_EQ(load(), whole / 2) << "also after it was hidden";
  Destroy(object);
  // The folder is deleted after the object is destroyed, so the test waits before it looks.
  AwaitAll();
  EXPECT_FALSE(FolderExists(folder / "data/picbookTemps"));
  Destroy(AsyncImageBehaviour::Instance()->object);
}

TEST_F(PictureTest, CallersChooseTheNamesOfTheirFiles) {
  auto* cache = ToolsCache::LoadFileUtile::GetCache();
  auto fetch = [&](std::string url, std::string id) {
    bool has = false;
    cache->DownLoad(url, id, [&](Asset<Picture> picture) { has = picture; });
    AwaitAll();
    return has;
  };
  EXPECT_TRUE(fetch(server / "a.png", "one") && fetch(server / "a.png", "one"));
  // The second call with the same ID is answered from the stored file.
  EXPECT_EQ(requests, 1);
  EXPECT_TRUE(cache->isDownLoadCheck("png", "one"));
  // The ID becomes part of a file name. One with "../" still works, but its file must not appear
  // in the folders above.
  EXPECT_TRUE(fetch(server / "a.png", "../../one"));
  EXPECT_FALSE(FileExists(folder / "one.png") || FileExists(folder / "data/one.png"));
  isBroken = true;
  // A broken answer is neither handed over nor stored, or the next check would take it for a
  // finished download.
  EXPECT_FALSE(fetch(server / "a.png", "two") || cache->isDownLoadCheck("png", "two"));
}

TEST(QueueThread, RunsOneJobAfterTheOther) {
  std::string order;
  std::atomic<int> running = 0, most = 0;
  auto& queue = QueueThread::Instance();
  for (std::string mask : {"a", "b", "c"})
    queue.AddQueue(
        mask,
        [&] {
          // Keeps the highest number of jobs that ran at the same time. The short sleep gives a
          // second job the chance to overlap.
          most = std::max<int>(most, ++running);
          std::this_thread::sleep_for(2ms);
          --running;
        },
        [&order, mask] { order += mask; });
  queue.QueueStart();
  EXPECT_TRUE(Await([&] { return order.size() == 3; }));
  // "abc" is the order in which the jobs were reported as done, and 1 means that no two of them
  // overlapped.
  EXPECT_EQ(order + std::to_string(most), "abc1");
  EXPECT_FALSE(queue.isRun);
}

}  // namespace
}  // namespace sprout
