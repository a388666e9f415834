/*
 * Checks which activities belong to which pinyin lesson, how the stored lists of lessons and
 * packages change with replies of the server, and which files and scenes a lesson starts with. The
 * fixture sets up replies, list rows or small placeholder files, lets the services act on them and
 * compares the results, the requests or the files. The list services are singletons that save to
 * the config folder, so a restart is played by destroying them and letting the next access build
 * them anew. Saving and clean-up go on in the background and must be awaited before a test looks
 * at the folder.
 */
#include <gtest/gtest.h>

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "pinyin/lessons/FileExistQueueItemPinYin.h"
#include "pinyin/lessons/LessonService.h"
#include "pinyin/lessons/LevelListService.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "platform/PathHelper.h"
#include "tests/Waiting.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

using enum LevelResTypeSpell;
using Names = std::vector<std::string>;

LevelResListServiceSpell& Packages() { return LevelResListServiceSpell::getInstance(); }
void Put(const std::string& path) { ASSERT_TRUE(WriteFile(path, "x")); }

class PinyinLessons : public ApiTest {
 protected:
  // The singletons outlive a test, so without this the next test would find the rows of the
  // previous one in memory.
  ~PinyinLessons() override { Restart(); }
  // Drops only what is in memory; the saved files stay and are what the next instances start from.
  // LevelManager is not dropped and keeps its state.
  static void Restart() {
    LevelResListServiceSpell::DestoryInstance();
    LevelListService::DestoryInstance();
  }
  // Turns the callback of a refresh into a plain result. The optional tells "no answer yet" from
  // "failed"; if the wait runs out, the check fails and the result is false.
  template <class Service>
  static bool Fetched() {
    std::optional<bool> answer;
    Refresh<Service>([&](Result<void> refreshed) { answer = bool(refreshed); }, Refetch::Always);
    EXPECT_TRUE(Await([&] { return answer.has_value(); }));
    return answer.value_or(false);
  }
  // Makes one row the new package list and returns the entry that the service itself holds, so a
  // test can change LocalVersion or DownloadStatus through the pointer and the service sees it.
  // The id comes from lesson and type, so a repeated call names the same package.
  static std::shared_ptr<LocalLevelResInfo> Listed(int levelId, LevelResTypeSpell type) {
    LevelResInfoSpell row;
    row.ResId = fmt::format("{}-{}", levelId, int(type));
    row.Version = "1.0";
    row.LevelId = levelId;
    row.ResType = type;
    row.LevelFile = "https://a/b.zip";
    Packages().UpdateList({row});
    return Packages().GetResInfo(levelId, type);
  }
  LevelManager& lesson = LevelManager::getInstance();
};

TEST(PinyinActivities, BelongToTheirLessons) {
  const LessonService& activities = LessonService::getInstance();
  // Collects the indexes for which a check is true. The range starts at -1 and runs to 24 so that
  // indexes without an activity are tried too; they must give false.
  auto seconds = [&](bool (LessonService::*isSecond)(int) const) {
    std::vector<int> found;
    for (int index = -1; index < 25; ++index)
      if ((activities.*isSecond)(index)) found.push_back(index);
    return found;
  };
  EXPECT_EQ(seconds(&LessonService::CheckIsSecondWrite), (std::vector{6, 8}));
  EXPECT_EQ(seconds(&LessonService::CheckIsSecondRead), (std::vector{6, 8, 10, 12}));
  EXPECT_EQ(seconds(&LessonService::CheckIsSecondSpell), std::vector{11});
  EXPECT_EQ(seconds(&LessonService::CheckIsSecondExam), std::vector{15});
  EXPECT_FALSE(activities.CheckHaveWrite(4));
  EXPECT_TRUE(activities.CheckHaveSecondRead(11));
  // Lessons and activities are numbered separately: lesson 19 has spelling activity 10. Zero is
  // the answer if nothing matches, as for the reading activity of lesson 12 or exam index 16.
  EXPECT_EQ(activities.GetSpellIdForLevelId(19), 10);
  EXPECT_EQ(activities.GetReadIdForLevelId(12), 0);
  EXPECT_EQ(activities.GetLevelIdForExamIndex(16), 0);
}

TEST_F(PinyinLessons, PackageFilesThatTheListNoLongerNamesAreDeleted) {
  const std::string films = LevelResListServiceSpell::GetLevelResPath(Video);
  Put(films + "former.zip");
  Put(films + "b.zip");
  // The row's address ends in b.zip, so the file of that name stays and former.zip goes. The
  // clean-up may still be running when this returns, hence the wait before the folder is listed.
  Listed(2, Video);
  FinishWorkers();
  EXPECT_EQ(ListFolder(films), Names{"b.zip"});
}

TEST_F(PinyinLessons, TheStoredListIsUsedAfterARestartOrAFailedRequest) {
  // Lesson 1 is known before any reply has arrived, lesson 2 is not.
  EXPECT_EQ(LevelListService::getInstance().GetInfo(1)->LevelName, "拯救公主");
  EXPECT_FALSE(LevelListService::getInstance().GetInfo(2));
  replies["v1/scene"] = R"({"err_code":0,"data":[{"scene_id":"2","name":"寻宝","preview_title3":"宝箱"}]})";
  EXPECT_TRUE(Fetched<LevelListService>());
  replies["v1/scene"] = "no JSON";
  EXPECT_FALSE(Fetched<LevelListService>());
  // A reply without data counts as a success but must not empty the list: lesson 2 is still there
  // after the restart.
  replies["v1/scene"] = R"({"err_code":0})";
  EXPECT_TRUE(Fetched<LevelListService>());
  Restart();
  EXPECT_EQ(LevelListService::getInstance().GetInfo(2).value().PreviewTitle3, "宝箱");

  Restart();
  // The text "x" is no list. The new instance then starts with an empty one instead of failing.
  Put(PathHelperSpell::GetConfigPath() + "LevelList.txt");
  EXPECT_TRUE(LevelListService::getInstance().GetList().empty());
}

TEST_F(PinyinLessons, NewRowsKeepTheStateOfKnownPackages) {
  replies["v1/res"] = R"({"err_code":0,"data":[
      {"res_id":"7","ver":"1.0","scene_id":3,"type":"pin","file":"a.zip"},
      {"res_id":"8","ver":"1.0","scene_id":3,"type":"unheard of","file":"b.zip"}]})";
  ASSERT_TRUE(Fetched<LevelResListServiceSpell>());
  EXPECT_NE(AskedFor("v1/res").at(0).target.find("&status=&type=train"), std::string::npos);
  auto spelling = Packages().GetResInfo(3, Spell);
  // The changes are made through the pointer, so SaveConfig has to write them before the restart
  // drops the instance.
  spelling->DownloadStatus = spelling->CompleteStatus();
  spelling->LocalVersion = "1.0";
  Packages().SaveConfig();

  Restart();
  replies["v1/res"] =
      R"({"err_code":0,"data":[{"res_id":"7","ver":"1.1","scene_id":3,"type":"pin","file":"c.zip"}]})";
  ASSERT_TRUE(Fetched<LevelResListServiceSpell>());
  // The file is written in the background; reading it earlier could give the former content.
  FileUtil::FinishSaving();
  // Package 7 takes version 1.1 and c.zip from the new row but keeps LocalVersion 1.0. Package 8
  // stays although the second reply does not name it, and its unknown type is stored as 0.
  EXPECT_EQ(
      *ReadFile(PathHelperSpell::GetConfigPath() + "LevelResList.txt"),
      R"([{"ResId":"7","Version":"1.1","LevelId":3,"ResType":1,"LevelFile":"c.zip","LocalVersion":"1.0",)"
      R"("DownloadStatus":0,"DownloadErrNum":0,"IsUnZiped":false,"UpdateLevel":false,"IsNoBgDownload":false},)"
      R"({"ResId":"8","Version":"1.0","LevelId":3,"ResType":0,"LevelFile":"b.zip","LocalVersion":"0",)"
      R"("DownloadStatus":0,"DownloadErrNum":0,"IsUnZiped":false,"UpdateLevel":false,"IsNoBgDownload":false}])"
      "\n");
}

TEST_F(PinyinLessons, OnlyANewerCopyReplacesTheBuiltInFirstLesson) {
  const std::string saved = PathHelperSpell::GetSaveDirectory() + "LevelVideo/Level1/open.mp4";
  EXPECT_EQ(Packages().GetVideoPath(1, "open.mp4"), saved);
  Packages().shipsLevel1 = true;
  EXPECT_TRUE(Packages().GetResInfo(1, Write)->IsComplete());
  auto films = Listed(1, Video);
  // The built-in copy counts as version 1. A listed version 1.1 is newer, but the built-in film is
  // used until the newer file really exists. With LocalVersion back at 1 the built-in film wins
  // even over the saved file.
  EXPECT_EQ(films->LocalVersion, "1");
  films->LocalVersion = "1.1";
  EXPECT_TRUE(Packages().CheckVideoInBundle(1, "open.mp4"));
  Put(saved);
  EXPECT_EQ(Packages().GetVideoPath(1, "open.mp4"), saved);
  films->LocalVersion = "1";
  EXPECT_EQ(Packages().GetVideoPath(1, "open.mp4"),
            Folders::BuiltIn() + "/PinYin/res/LevelVideo/Level1/open.mp4");
  // The training package of lesson 1 is not covered by the built-in copy.
  EXPECT_FALSE(Listed(1, Train)->IsComplete());
}

TEST_F(PinyinLessons, APackageWithoutSceneOrScriptIsDownloadedAgain) {
  auto game = Listed(7, Game);
  auto check = [&] {
    // Each run starts from a package marked as downloaded and unpacked. The step must leave these
    // marks alone if it completes and take back at least one if it fails, or the package would not
    // be fetched again.
    game->DownloadStatus = game->CompleteStatus();
    game->IsUnZiped = true;
    std::string outcome = "nothing";
    auto step = std::make_shared<FileExistQueueItemPinYin>(game, false, "scene_1.scene");
    step->OnComplete.Add([&] { outcome = "complete"; });
    step->OnException.Add([&](std::string message) { outcome = message; });
    step->Begin();
    EXPECT_EQ(game->IsComplete() && game->IsUnZiped, outcome == "complete");
    return outcome;
  };
  // The scene is looked for before the script, so the missing script is reported only once the
  // scene is there.
  EXPECT_EQ(check(), "检测关卡资源数据包失败，点击后重新下载");
  Put(Packages().GetLevelResourcePath(7, "scene_1.scene"));
  EXPECT_EQ(check(), "检测关卡资源数据包Dll文件失败，点击后重新下载");
  Put(Packages().GetLevelDllPath(7, Game));
  EXPECT_EQ(check(), "complete");
}

TEST_F(PinyinLessons, ALessonBeginsWithWritingOnlyIfItWasDownloaded) {
  Put(Packages().GetVideoPath(5, "lesson_1.mp4"));
  lesson.EnterLevel(*Listed(5, Game));
  // Without a writing scene the lesson starts with scene_1, and its film joins the list. Entering
  // again after writescene_1 exists changes both, as the choice is made on entry.
  EXPECT_EQ(lesson.NextSceneName, "scene_1");
  EXPECT_EQ(lesson.GetVideoList(), (Names{"open.mp4", "lesson_1.mp4", "scene_1.mp4"}));
  Put(Packages().GetResourcePath(5, Write, "writescene_1.scene"));
  lesson.EnterLevel(*Listed(5, Game));
  EXPECT_EQ(lesson.NextSceneName, "writescene_1");
  EXPECT_EQ(lesson.GetVideoList(), (Names{"open.mp4", "lesson_1.mp4"}));

  lesson.SetVideoList({"lesson_1.mp4"});
  EXPECT_TRUE(lesson.checkVideoExist()) << "each list is searched from its start";
}

TEST_F(PinyinLessons, TheSecondWritingActivityBeginsAfterTheScenesOfTheFirst) {
  auto firstScene = [&](int index) {
    lesson.EnterWriteScene(*Listed(7, Game), index);
    return lesson.NextSceneName;
  };
  for (int i = 1; i <= 6; ++i)
    Put(Packages().GetResourcePath(7, Write, fmt::format("writescene_{}.scene", i)));
  // This name starts like those of the scenes but has no number, so it must not count as one.
  Put(Packages().GetResourcePath(7, Write, "writeresources"));
  // Activities 5 and 6 both belong to lesson 7. Six scenes are shared three and three, so the
  // second activity starts with 4; as soon as scene 7 exists, it starts there.
  EXPECT_EQ(firstScene(5), "writescene_1");
  EXPECT_EQ(firstScene(6), "writescene_4");
  Put(Packages().GetResourcePath(7, Write, "writescene_7.scene"));
  EXPECT_EQ(firstScene(6), "writescene_7");
}

TEST_F(PinyinLessons, TheVersionDecidesAboutTheKindOfWritingScenes) {
  struct Case {
    int levelId;
    const char* version;
    bool isNew;
  };
  // Lesson 5 changes over at version 1.3 and lesson 2 at 1.2, lesson 1 is new even at 0, and
  // lessons 4 and 19 are not new even at 9. A version that is no number gives false.
  for (auto [levelId, version, isNew] : {Case{1, "0", true},
                                         {5, "1.2", false},
                                         {5, "1.3", true},
                                         {2, "1.1", false},
                                         {2, "1.2", true},
                                         {4, "9", false},
                                         {19, "9", false},
                                         {13, "?", false}}) {
    Listed(levelId, Write)->LocalVersion = version;
    // The check takes no argument: it reads the lesson from here and the version from that
    // lesson's writing package, so both must be set first.
    lesson.LevelId = levelId;
    EXPECT_EQ(lesson.IsNewWriteVersion(), isNew) << levelId << " " << version;
  }
}

}  // namespace
}  // namespace sprout
