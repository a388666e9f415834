#pragma once
// The packages of the literacy levels: each level comes as several, one for every module. The first five
// levels are part of the application.
#include "platform/LessonState.h"
#include "resources/lists/ListRequest.h"
#include "resources/lists/ListService.h"
#include "resources/lists/ResService.h"

namespace sprout {

enum class LevelResType { None = -1, Game, Video, Write, Practise, Common, Recognize, Study };

struct LevelResInfo : ResInfo {
  LevelResType ResType = LevelResType::Game;
  int GenericId = 0;  // of the shared package that serves this module instead, when above 0
  void JsonMap(const Value& data) override;
  std::string GetItemName() const override;
};

class LevelResService : public ResService<LevelResInfo>, public Singleton<LevelResService> {
 public:
  LevelResService();
  void UpdateList(const std::vector<LevelResInfo>& apiLevelList);
  // For the built-in levels there is always one; it is not part of the list then.
  std::shared_ptr<LevelResInfo> GetResInfo(int levelId, LevelResType resType);
  void RequestResList();  // fetches the list when the server has a newer one

  // The level that was asked for last counts as the one that is being entered: see AppCrashCache.
  std::string GetItemPath(int itemId) const override;
  std::string GetRecognizePath(int levelId) const { return GetItemPath(levelId) + "Recognize/"; }
  std::string GetStudyPath(int levelId) const { return GetItemPath(levelId) + "Study/"; }
  std::string GetPractisePath(int levelId) const { return GetItemPath(levelId) + "Practise/"; }
  std::string GetWritePath(int levelId) const { return GetItemPath(levelId) + "Write/"; }
  std::string GetCommonPath(int levelId) const { return GetItemPath(levelId) + "Common/"; }
  std::string GetGamePath(int levelId) const { return GetItemPath(levelId) + "Game/"; }
  std::string GetVideoPath(int levelId) const { return GetItemPath(levelId) + "Video/"; }
  std::string GetPath(int levelId, LevelResType resType) const;  // of that module

  std::string GetDllFilePath(int levelId) const override { return GetGamePath(levelId) + Dll; }
  std::string GetRecognizeDllFilePath(int levelId) const { return GetRecognizePath(levelId) + Dll; }
  std::string GetStudyDllFilePath(int levelId) const { return GetStudyPath(levelId) + Dll; }
  std::string GetPractiseDllFilePath(int levelId) const { return GetPractisePath(levelId) + Dll; }
  std::string GetAssetBundlePath(int levelId) const override { return GetGamePath(levelId) + Bundles; }
  std::string GetRecognizeAssetBundlePath(int levelId) const { return GetRecognizePath(levelId) + Bundles; }
  std::string GetStudyAssetBundlePath(int levelId) const { return GetStudyPath(levelId) + Bundles; }
  std::string GetPractiseAssetBundlePath(int levelId) const { return GetPractisePath(levelId) + Bundles; }
  std::string GetWriteAssetBundlePath(int levelId) const { return GetWritePath(levelId) + Bundles; }
  std::string GetVideoFilePath(int levelId, std::string_view videoName) const {
    return GetVideoPath(levelId).append(videoName);
  }

  bool NoCheckFileExist() const { return LevelSceneHelper::LevelId == 1; }
  int SetDownloadCount(int count) { return downloadCount += count; }  // levels that are being downloaded
  void ResetDownloadCount() { downloadCount = 0; }

 protected:
  bool IsBuiltIn(const PackageRecord& record) const override;

 private:
  static constexpr const char *Dll = "dll/ZefProject.dll", *Bundles = "resource_android/";
  int downloadCount = 0;
};

namespace LevelDal {
void GetResList(ListCallback<LevelResInfo> callback);
}

// The level that is being entered. When one of its bundles cannot be loaded, the level is downloaded again.
namespace AppCrashCache {
enum class Moudle { None, Recognize, Study, Practise, Write };
inline Moudle moudle = Moudle::None;
void SetCurrentLevelPath(std::string path, int levelId);
const std::string& Path();
void CheckFile();
}  // namespace AppCrashCache

namespace ApplicationUtil {
// Deletes what was unpacked of a level and has it downloaded again. Levels that are part of the application
// stay.
Task DelChineseLevel(int levelId);
}  // namespace ApplicationUtil

// What the home screen, the map and the statistics know of the levels.
struct LevelListInfo : ListItemInfo {
  int categoryId = 0;
  std::string name, image, scene_status, wordId;
  sprout::LevelType LevelType = sprout::LevelType::Study;
  void JsonMap(const Value& data);
};
class LevelListInfoService : public ListService<LevelListInfo>, public Singleton<LevelListInfoService> {
 public:
  LevelListInfoService() : ListService("NewLevelList") {}
  std::vector<LevelListInfo> GetListInfo(int categoryId);
  static constexpr int GetLevelCount() { return LiteracyLevels; }
};

struct LevelCategoryInfo : ListItemInfo {
  int categoryId = 0;
  std::string name, audio;
  void JsonMap(const Value& data);
};
class LevelCategoryService : public ListService<LevelCategoryInfo>, public Singleton<LevelCategoryService> {
 public:
  LevelCategoryService() : ListService("MainLevelCategory") {}
};

struct LevelInfo {
  int LevelId = 0, CategoryId = 0;
  std::string LevelName;
  void JsonMap(const Value& data);
};

}  // namespace sprout
