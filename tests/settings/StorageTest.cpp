/*
 * Checks that deleting downloaded packages removes the right folders and keeps the records in step
 * with the disk. Download creates levels with real files, a module turns a request to delete into
 * a Cleanup, and Failures runs that and waits for the number of packages that could not be
 * deleted. The tests then compare the module's list of downloaded levels with the folders that are
 * left. The hard cases are a locked folder, a level that is still being unpacked and files that
 * lie in another sub-app's folders.
 */
#include "engine/core/Workers.h"
#include "engine/files/Archive.h"
#include "platform/PathHelper.h"
#include "resources/lists/EnglishLevelResService.h"
#include "resources/lists/SingleResService.h"
#include "resources/queues/LevelQueue.h"
#include "resources/queues/UnzipStep.h"
#include "settings/storage/StorageModule.h"
#include "tests/Waiting.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

class StorageTest : public DeviceTest {
 protected:
  // Marks levels 1 to `count` as downloaded, each with a file in its folder.
  template <class Record>
  static void Download(ResService<Record>& packages, int count) {
    std::vector<Record> rows(count);
    for (int i = 0; i < count; ++i) {
      rows[i].LevelId = i + 1;
      rows[i].ResId = std::to_string(i + 1);
      ASSERT_TRUE(WriteFile(packages.GetItemPath(i + 1) + "Game/scene", "x"));
    }
    packages.UpdateList(rows);
    // The status is set on the packages in the list, so UpdateList must have put the rows there
    // first.
    for (auto&& package : packages.GetList()) package->DownloadStatus = DownloadStatus::DownloadComplete;
    // Saving must be over before a test deletes files in the same folders.
    FileUtil::FinishSaving();
  }
  static int Failures(const Cleanup& cleanup) {
    // -1 means that no result has come yet. The callback writes to this local variable, so the
    // method has to wait for it before it returns.
    int failures = -1;
    cleanup.Run([&](int count) { failures = count; });
    EXPECT_EQ(failures, -1) << "it runs on a worker";
    EXPECT_TRUE(Await([&] { return failures >= 0; }));
    return failures;
  }

  ResService<EnglishModuleResInfo> list{AppType::English, "Module"};
};

TEST(LevelCaption, ReadsNumbersAsTheyAreSpoken) {
  // Ten is spoken without a leading one, but 110 has it. A zero between digits is spoken, as in
  // 101. 300 is the last number in words; from 301 on, the caption has digits.
  const std::pair<int, std::string> cases[] = {
      {1, "一"},         {10, "十"},        {11, "十一"},        {20, "二十"},  {99, "九十九"}, {100, "一百"},
      {101, "一百零一"}, {110, "一百一十"}, {299, "二百九十九"}, {300, "三百"}, {301, "301"}};
  for (const auto& [number, words] : cases) EXPECT_EQ(LevelCaption(number), "第" + words + "关");
}

TEST_F(StorageTest, ARowDeletesOnlyItsOwnLevel) {
  // With eleven levels, a deletion that compared just the beginning of folder names would take
  // level 11 along with level 1.
  Download(list, 11);
  const PackageModule module(list, {});
  EXPECT_EQ(Failures(module.DeleteRow(1)), 0);
  EXPECT_FALSE(FolderExists(list.GetItemPath(1)));
  EXPECT_TRUE(FolderExists(list.GetItemPath(11)));
  EXPECT_EQ(module.Downloaded().size(), 10u);
  EXPECT_TRUE(list.GetResInfo(1)->IsNoBgDownload);
}

TEST_F(StorageTest, OutdatedLevelsCanBeDeletedOneByOne) {
  Download(list, 2);
  // Levels whose version is no longer current must still be listed, or nobody could free their
  // space.
  for (auto&& package : list.GetList()) {
    package->IsUnZiped = true;
    package->Version = "2";
  }
  list.CheckVersion();
  const PackageModule module(list, {});
  EXPECT_EQ(module.Downloaded(), (std::vector{1, 2}));
  EXPECT_EQ(Failures(module.DeleteRow(1)), 0);
  EXPECT_EQ(module.Downloaded(), std::vector{2});
}

TEST_F(StorageTest, DeletesAThousandLevelsButNotTheirList) {
  Download(list, 1000);
  // A stray archive beside the level folders has to go too.
  ASSERT_TRUE(WriteFile(list.GetModulePath() + "level.zip", "x"));
  // The kept level concerns the records: level 1 still counts as downloaded afterwards, although
  // Config is all that remains in the module folder.
  const PackageModule module(list, {.keptLevel = 1});
  EXPECT_EQ(Failures(*module.DeleteAll()), 0);
  EXPECT_EQ(ListFolder(list.GetModulePath()), std::vector<std::string>{"Config"});
  EXPECT_EQ(module.Downloaded(), std::vector{1});
}

TEST_F(StorageTest, PackagesThatCannotBeDeletedStayMarkedAsDownloaded) {
  Download(list, 3);
  const std::string builtIn = Folders::BuiltIn();
  // A folder that contains the built-in folder cannot be deleted.
  Folders::Set(list.GetItemPath(2) + "Game", Folders::Data());
  // Level 2 now holds the built-in folder, so one of three deletions fails while levels 1 and 3
  // still go. The real folder is set again before the results are read.
  const PackageModule module(list, {});
  EXPECT_EQ(Failures(*module.DeleteAll()), 1);
  Folders::Set(builtIn, Folders::Data());
  EXPECT_EQ(module.Downloaded(), std::vector{2});
  EXPECT_TRUE(FileExists(list.GetItemPath(2) + "Game/scene"));
}

TEST_F(StorageTest, DeletesALevelThatIsBeingUnpacked) {
  Download(list, 1);
  // So many files make it likely that the unpacking is still at work when the deletion begins.
  for (int i = 0; i < 500; ++i) ASSERT_TRUE(WriteFile(folder / fmt::format("level/{}", i), "x"));
  ASSERT_TRUE(Pack(folder / "level", folder / "level.zip"));
  const auto record = list.GetResInfo(1);
  const auto queue = std::make_shared<BatchDownloadQueue>();
  queue->AddItem(std::make_shared<UnzipStep>(record, false, folder / "level.zip", list.GetItemPath(1)));
  queue->Start();
  queue->Stop();
  EXPECT_EQ(Failures(*PackageModule(list, {}).DeleteAll()), 0);
  // A job can outlast Stop, so the folder is checked after the last job has ended. Files written
  // late would otherwise go unnoticed.
  ASSERT_TRUE(Await([] { return RunningJobs() == 0; }));
  EXPECT_EQ(ListFolder(list.GetModulePath()), std::vector<std::string>{"Config"});
  // The interrupted step must not mark the deleted level as ready either.
  EXPECT_FALSE(record->IsComplete() || record->IsUnZiped);
}

TEST_F(StorageTest, EverySubAppCanDeleteTheFishTankInLiteracysFolders) {
  const FishTankModule module;
  // With nothing to delete there is no Cleanup at all. The same module finds the tank later, so it
  // looks at the disk or the records on each call.
  EXPECT_FALSE(module.DeleteAll());
  Download(SingleResService::getInstance(), 2);
  // These paths are taken while literacy is the current sub-app, because that is where the tank
  // must be found after the switch to English.
  const std::string home = PathHelper::GetSaveDirectory(), config = PathHelper::GetConfigPath();
  for (const std::string& file : {config + "FishBackpack.txt", config + "Progress.txt", home + "Tank/a"})
    ASSERT_TRUE(WriteFile(file, "x"));
  LevelSceneHelper::appType = AppType::English;
  EXPECT_EQ(Failures(*module.DeleteAll()), 0);
  EXPECT_TRUE(module.Downloaded().empty());
  EXPECT_FALSE(FolderExists(home + "SingleModule/Item1") || FolderExists(home + "Tank"));
  // The backpack belongs to the tank and goes with it, while the learning progress and the package
  // of item 2 stay.
  EXPECT_EQ(ListFolder(config), std::vector<std::string>{"Progress.txt"});
  EXPECT_TRUE(FolderExists(home + "SingleModule/Item2"));
}

}  // namespace
}  // namespace sprout
