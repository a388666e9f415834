#include "engine/core/Workers.h"
#include "platform/PathHelper.h"
#include "platform/TextHash.h"
#include "resources/FileUtil.h"
#include "resources/lists/AppCrashCache.h"
#include "resources/lists/EnglishLevelResService.h"
#include "resources/lists/ExampleLists.h"
#include "resources/lists/GenericResService.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/SingleResService.h"
#include "resources/lists/ThemeResService.h"
#include "resources/queues/UnzipStep.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

class ListsTest : public ApiTest {
 protected:
  ~ListsTest() override { Forget(); }
  static void Forget() {
    LevelResService::DestoryInstance();
    LevelListInfoService::DestoryInstance();
    GenericResService::DestoryInstance();
    ThemeResService::DestoryInstance();
    ExampleService::DestoryInstance();
    EnglishLevelResService::DestoryInstance();
    CacheTimeService::DestoryInstance();
  }
  static LevelResInfo Level(int level, const char* file, const char* version = "1.0",
                            const char* type = "game") {
    LevelResInfo info;
    info.JsonMap(*ParseJson(fmt::format(
        R"({{"package_id":7,"res_id":"{}{}","scene_id":{},"type":"{}","ver":{},"file":"https://x/{}","size_byte":5}})",
        type, level, level, type, version, file)));
    return info;
  }
};

TEST_F(ListsTest, FoldersBelongToTheSubAppInUse) {
  const std::string data = Folders::Data();
  struct Case {
    AppType app;
    std::string save, config;
  };
  for (auto& [app, save, config] :
       std::vector<Case>{{AppType::Chinese, "/", "/Config/"},
                         {AppType::Knowledge, "/", "/Config/"},
                         {AppType::Spell, "/spell/", "/spell/Config/spell/"},
                         {AppType::English, "/english/", "/english/Config/english/"},
                         {AppType::Math, "/math/", "/math/Config/math/"}}) {
    LevelSceneHelper::appType = app;
    EXPECT_EQ(PathHelper::GetSaveDirectory(), data + save);
    EXPECT_EQ(PathHelper::GetConfigPath(), data + config);
    EXPECT_EQ(PathHelperSpell::GetConfigPath(), data + "/PinYin/Config/");
  }
  EXPECT_EQ(PathHelper::AddFileProtocol("/data/x/a.png"), "file:///data/x/a.png");
  EXPECT_EQ(TextHash("abc"), 1099313834);
}

TEST_F(ListsTest, PackagesAreInTheFolderOfTheirModule) {
  SingleResService packages;
  EXPECT_EQ(packages.GetItemPath(0), packages.GetModulePath());
  EXPECT_EQ(packages.GetItemPath(4), Folders::Data() + "/SingleModule/Item4/");
  EXPECT_EQ(packages.GetDownloadSavePath("https://x/y/abc.zip"), packages.GetModulePath() + "abc.zip");
  EXPECT_EQ(packages.GetDownloadSavePath(R"(https://x/y\..\..\Levels\a.zip)"),
            packages.GetModulePath() + "a.zip");
  EXPECT_EQ(packages.GetDownloadSavePath(""), "");
  EXPECT_EQ(packages.GetDownloadSavePath("https://x/y/.."), "");
}

// When a download ends, the child may already be in another sub-app.
TEST_F(ListsTest, PackagesAreSavedInTheirOwnSubAppsFolder) {
  auto& levels = LevelResService::getInstance();
  levels.UpdateList({Level(12, "a.zip")});
  const std::string file = levels.GetConfigPath() + levels.GetConfigName();
  LevelSceneHelper::appType = AppType::English;
  levels.GetResInfo(12, LevelResType::Game)->IsUnZiped = true;
  levels.SaveConfig();
  FileUtil::FinishSaving();
  EXPECT_NE(FileUtil::LoadFile(file).find("\"IsUnZiped\":true"), std::string::npos);
}

TEST_F(ListsTest, ALateListIsSavedInItsOwnSubAppsFolder) {
  replies["res/package"] =
      R"({"err_code":0,"data":[{"res_id":"7","scene_id":7,"type":"game","file":"a.zip"}]})";
  LevelSceneHelper::appType = AppType::English;
  EnglishLevelResService::getInstance().RequestResList();
  LevelSceneHelper::appType = AppType::Chinese;
  AwaitAll();
  FileUtil::FinishSaving();
  EXPECT_NE(FileUtil::LoadFile(Folders::Data() + "/english/Game/Config/Res.txt").find("a.zip"),
            std::string::npos);
}

TEST_F(ListsTest, MergesAndKeepsPackages) {
  auto& packages = GenericResService::getInstance();
  GenericResInfo first;
  first.JsonMap(
      *ParseJson(R"({"package_id":3,"library_id":42,"ver":"1.0","file":"https://x/a.zip","size_byte":9})"));
  GenericResInfo second = first;
  second.ResId = "43";
  second.LevelId = 43;
  packages.UpdateList({first});
  auto known = packages.GetResInfo(42);
  ASSERT_TRUE(known);
  EXPECT_EQ(known->GenericId, 42);
  known->DownloadStatus = DownloadStatus::DownloadComplete;
  known->IsUnZiped = true;
  known->LocalVersion = "1.00";
  packages.UpdateList({second, first});
  ASSERT_EQ(packages.GetList().size(), 2u);
  EXPECT_EQ(packages.GetResInfo(43)->ModuleName, "NewGenericRes");
  EXPECT_TRUE(known->IsComplete()) << "1.0 is no newer than 1.00";

  first.Version = "2";
  packages.UpdateList({first});
  EXPECT_EQ(known->DownloadStatus, DownloadStatus::WaitDownload);
  EXPECT_TRUE(known->UpdateLevel);
  EXPECT_FALSE(known->IsUnZiped);

  const std::string file = packages.GetConfigPath() + "Res.txt";
  GenericResService::DestoryInstance();
  EXPECT_EQ(
      FileUtil::LoadFile(file).substr(0, 112),
      R"([{"PackageId":3,"ResId":"42","LevelId":42,"ModuleName":"NewGenericRes","Version":"2","LevelFile":"https://x/a.zi)");
  EXPECT_EQ(FileUtil::LoadFile(file), FileUtil::LoadFile(file + ".temp"));
  auto again = GenericResService::getInstance().GetResInfo(42);
  ASSERT_TRUE(again);
  EXPECT_TRUE(again->UpdateLevel);
}

TEST_F(ListsTest, SurvivesInvalidRows) {
  replies["res-new/package"] =
      R"({"err_code":0,"data":[{},{"res_id":null,"scene_id":{},"type":5,
    "ver":[1],"file":null,"size_byte":"many"},{"res_id":-3,"scene_id":-3,"ver":"-1e99","file":"..","size_byte":-5},
    {"res_id":"a","scene_id":1e40,"ver":"1e99","file":"https://x/","library_id":99999999999},
    {"res_id":"good","scene_id":8,"type":"know","ver":"1.0","file":"https://x/a.zip"}]})";
  LevelResService::getInstance().RequestResList();
  AwaitAll();
  auto& levels = LevelResService::getInstance();
  EXPECT_TRUE(levels.GetResInfo(8, LevelResType::Recognize));
  const size_t count = levels.GetList().size();
  LevelResService::DestoryInstance();
  EXPECT_EQ(LevelResService::getInstance().GetList().size(), count);
}

TEST_F(ListsTest, BuiltInLevelsAreNeverReplaced) {
  auto& levels = LevelResService::getInstance();
  auto builtIn = levels.GetResInfo(3, LevelResType::Write);
  ASSERT_TRUE(builtIn);
  EXPECT_TRUE(builtIn->IsUnZiped && builtIn->IsComplete());
  EXPECT_FALSE(levels.GetResInfo(6, LevelResType::Game));
  EXPECT_EQ(levels.GetWritePath(5), Folders::BuiltIn() + "/Res/Levels/Item5/Write/");
  EXPECT_EQ(levels.GetItemPath(6), Folders::Data() + "/Levels/Item6/");
  EXPECT_EQ(AppCrashCache::Path(), levels.GetItemPath(6));

  levels.UpdateList({Level(3, "a.zip", "9"), Level(12, "b.zip"), Level(12, "c.zip", "1.0", "learn")});
  EXPECT_TRUE(levels.GetResInfo(3, LevelResType::Game)->IsComplete())
      << "a newer one on the server changes nothing";
  EXPECT_EQ(levels.GetResInfo(12, LevelResType::Study)->GetItemName(), "学一学资源");

  folder.Put("builtin/Res/Levels/Item3/scene", "x");
  StartGlobalTask(ApplicationUtil::DelChineseLevel(3));
  FinishWorkers();
  EXPECT_TRUE(FileExists(folder / "builtin/Res/Levels/Item3/scene"));
  EXPECT_TRUE(levels.GetResInfo(3, LevelResType::Game)->IsComplete());
}

template <class Service, class Info>
void ExpectOnlyARenamedPackageToBeOutdated() {
  const auto row = [](int level, const char* file) {
    Info info;
    info.JsonMap(
        Record({{"res_id", level}, {"scene_id", level}, {"type", "game"}, {"ver", 1.0}, {"file", file}}));
    return info;
  };
  auto& packages = Service::getInstance();
  packages.UpdateList({row(12, "https://x/old.zip"), row(13, "https://x/same.zip")});
  for (auto&& package : packages.GetList()) {
    package->SavePath = packages.GetDownloadSavePath(package->LevelFile);
    package->DownloadStatus = DownloadStatus::DownloadComplete;
    package->LocalVersion = package->Version;
    package->IsUnZiped = true;
  }
  for (int time = 0; time < 2; ++time)
    packages.UpdateList({row(12, "https://x/new.zip"), row(13, "https://y/same.zip")});
  const auto changed = packages.GetResInfo(12, Service::ModuleType::Game);
  const auto same = packages.GetResInfo(13, Service::ModuleType::Game);
  EXPECT_TRUE(!changed->IsComplete() && changed->UpdateLevel) << "the old one is played until then";
  EXPECT_TRUE(same->IsComplete() && same->IsUnZiped && !same->UpdateLevel);

  packages.UpdateList({row(12, "https://x/old.zip")});
  EXPECT_TRUE(changed->IsComplete() && changed->IsUnZiped && !changed->UpdateLevel) << "it is still here";
  packages.UpdateList({row(12, "https://x/new.zip")});
  changed->SavePath = packages.GetDownloadSavePath(changed->LevelFile);  // a download that fails
  for (const char* file : {"https://x/newest.zip", "https://x/new.zip"}) packages.UpdateList({row(12, file)});
  EXPECT_TRUE(!changed->IsComplete() && changed->UpdateLevel) << "it was never unpacked";
}

TEST_F(ListsTest, OnlyAPackageWithAnotherNameIsOutdated) {
  ExpectOnlyARenamedPackageToBeOutdated<LevelResService, LevelResInfo>();
  ExpectOnlyARenamedPackageToBeOutdated<EnglishLevelResService, EnglishLevelResInfo>();
}

// Returns the names of the files in the folder of the literacy sub-app's levels.
static std::vector<std::string> Downloads() {
  FinishWorkers();
  std::vector<std::string> files = ListFolder(LevelResService::getInstance().GetModulePath());
  std::erase(files, "Config");
  return files;
}

TEST_F(ListsTest, DeletesPackageFilesThatAChangedListNoLongerNames) {
  auto& levels = LevelResService::getInstance();
  levels.UpdateList(
      {Level(12, "a.zip"), Level(13, "shared.zip"), Level(14, "shared.zip"), Level(15, "b.zip")});
  for (const char* file :
       {"a.zip", "shared.zip", "b.zip", "new.zip", "a.zip.temp", "b.zip.temp", "new.zip.temp"})
    ASSERT_TRUE(WriteFile(levels.GetModulePath() + file, "x"));
  // This step of a download queue still needs the old file.
  UnzipStep step(levels.GetResInfo(15, LevelResType::Game), false, levels.GetDownloadSavePath("b.zip"),
                 levels.GetItemPath(15));
  const std::vector changed{Level(12, "new.zip"), Level(13, "other.zip"), Level(15, "c.zip")};
  levels.UpdateList(changed);
  EXPECT_EQ(Downloads(),
            (std::vector<std::string>{"b.zip", "b.zip.temp", "new.zip", "new.zip.temp", "shared.zip"}));
}

TEST_F(ListsTest, ALevelWithADamagedBundleIsDownloadedAgain) {
  auto& levels = LevelResService::getInstance();
  levels.UpdateList({Level(13, "a.zip")});
  const auto level = levels.GetResInfo(13, LevelResType::Game);
  level->DownloadStatus = DownloadStatus::DownloadComplete;
  levels.GetItemPath(13);
  AppCrashCache::CheckFile();
  EXPECT_EQ(level->DownloadStatus, DownloadStatus::WaitDownload);
}

TEST_F(ListsTest, DownloadsOnlyChangedLists) {
  replies["last-updated-at"] = R"({"err_code":0,"data":{"res_package_new":50}})";
  replies["res-new/package"] =
      R"({"err_code":0,"data":[{"res_id":1,"scene_id":8,"type":"know","ver":"1.0"}]})";
  auto& times = CacheTimeService::getInstance();
  auto& levels = LevelResService::getInstance();
  bool told = false;
  times.RequestCacheTime([&] { told = true; });
  AwaitAll();
  EXPECT_TRUE(told);
  EXPECT_EQ(times.CacheTime().ResTime, 50);
  for (int i = 0; i < 2; ++i) {
    levels.RequestResList();
    AwaitAll();
  }
  EXPECT_EQ(AskedFor("res-new/package").size(), 1u);
  EXPECT_TRUE(levels.GetResInfo(8, LevelResType::Recognize));

  Forget();  // clears the memory like a restart of the application
  LevelResService::getInstance().RequestResList();
  AwaitAll();
  EXPECT_EQ(AskedFor("res-new/package").size(), 1u);

  auto& now = CacheTimeService::getInstance().CacheTime();
  now.ResTime = 60;
  LevelResService::getInstance().RequestResList();
  now.ResTime = 70;  // the list on the server changes again while it is being downloaded
  AwaitAll();
  LevelResService::getInstance().RequestResList();
  AwaitAll();
  EXPECT_EQ(AskedFor("res-new/package").size(), 3u);
}

TEST_F(ListsTest, AListOfAnotherServerIsReplaced) {
  replies["res-new/package"] =
      R"({"err_code":0,"data":[{"res_id":1,"scene_id":8,"type":"know","ver":"1.0"}]})";
  const auto start = [&](int64_t changed) {
    Forget();
    replies["last-updated-at"] = fmt::format(R"({{"err_code":0,"data":{{"res_package_new":{}}}}})", changed);
  };
  const auto refreshes = [&] {
    const size_t before = AskedFor("res-new/package").size();
    CacheTimeService::getInstance().RequestCacheTime([] { LevelResService::getInstance().RequestResList(); });
    AwaitAll();
    return AskedFor("res-new/package").size() > before;
  };
  for (const int64_t changed : {50, 40, 60}) {
    start(changed);
    EXPECT_TRUE(refreshes()) << changed;
    EXPECT_FALSE(refreshes()) << changed;
  }
  // The list comes from the other server before that one has told its change times.
  start(40);
  Refresh<LevelResService>({}, Refetch::Always);
  AwaitAll();
  start(60);
  EXPECT_TRUE(refreshes());
}

TEST_F(ListsTest, EnglishLevelsKeepTheirState) {
  auto& levels = EnglishLevelResService::getInstance();
  EnglishLevelResInfo info;
  info.JsonMap(
      *ParseJson(R"({"res_id":5,"scene_id":7,"type":"read_game","ver":"1.0","file":"https://x/a.zip"})"));
  levels.UpdateList({info});
  auto record = levels.GetResInfo(7, EnglishLevelResType::Read);
  ASSERT_TRUE(record);
  record->LocalVersion = "1.0";
  record->DownloadStatus = DownloadStatus::DownloadComplete;
  levels.UpdateList({info});
  EXPECT_TRUE(record->IsComplete());
  EXPECT_FALSE(levels.GetResInfo(1, EnglishLevelResType::Game));
}

TEST_F(ListsTest, ThemesFallBackToCommonOnes) {
  auto& themes = ThemeResService::getInstance();
  EXPECT_EQ(themes.GetResPath(7),
            Folders::BuiltIn() + "/MainTheme/Common/2/resource_android/mainthemesources_common2");
  std::vector<ThemeResInfo> list(3);
  const char* versions[] = {"1.0", "1.5", ""};
  for (int i = 0; i < 3; ++i)
    list[i].JsonMap(Record({{"package_id", i}, {"category_id", 20 + i}, {"framework_ver", versions[i]}}));
  themes.UpdateList(list);
  EXPECT_EQ(themes.GetResPath(20), Folders::BuiltIn() + "/MainTheme/20/resource_android/mainthemesources20");
  EXPECT_FALSE(themes.IsNotCurrency(21)) << "made for a later version of the application";
  EXPECT_FALSE(themes.IsNotCurrency(22));
}

TEST_F(ListsTest, ListsAreStoredUnchanged) {
  auto& levels = LevelListInfoService::getInstance();
  LevelListInfo test;
  ReadModel(test, *ParseJson(R"({"scene_id":6,"category_id":2,"name":"测验","type":"test"})"));
  levels.SetList({test});
  LevelListInfoService::DestoryInstance();
  const LevelListInfo* read = LevelListInfoService::getInstance().GetInfo(6);
  ASSERT_TRUE(read);
  EXPECT_EQ(read->LevelType, LevelType::Exam);
  EXPECT_EQ(LevelListInfoService::getInstance().GetListInfo(2).size(), 1u);
  EXPECT_NE(FileUtil::LoadFile(LevelListInfoService::getInstance().GetConfigPath()).find("\"LevelType\":1"),
            std::string::npos);
  LevelListInfoService::getInstance().DeleteConfig();
  EXPECT_FALSE(FileExists(LevelListInfoService::getInstance().GetConfigPath()));
  EXPECT_FALSE(GetModelList<Exampleinfo>({true, R"({"err_code":0,"data":[{"name":"a"}]})"}));
}

TEST_F(ListsTest, ALargeListIsQuick) {
  std::vector<LevelResInfo> server;
  for (int level = 6; level < 1456; ++level)
    for (const char* type : {"know", "learn", "practise", "write"})
      server.push_back(Level(level, "a.zip", "1", type));
  auto& levels = LevelResService::getInstance();
  levels.UpdateList(server);
  FileUtil::FinishSaving();
  EXPECT_LT(Effort([&] { levels.UpdateList(server); }), 0.5);
  LevelResService::DestoryInstance();
  LevelResService::getInstance().LoadAhead();
  EXPECT_TRUE(Await([] { return RunningJobs() == 0; }));
  std::filesystem::remove_all(folder / "data");  // from now on, only what a worker has already read is there
  EXPECT_EQ(LevelResService::getInstance().GetList().size(), server.size());
}

}  // namespace
}  // namespace sprout
