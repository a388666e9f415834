#pragma once
// The list of packages for the literacy levels. Each level has one package for each of its modules. The first
// five levels ship with the application.
#include "platform/LessonState.h"
#include "resources/lists/LevelPackageList.h"
#include "resources/lists/ListRequest.h"
#include "resources/lists/ListService.h"

namespace sprout {

enum class LevelResType { None = -1, Game, Video, Write, Practise, Common, Recognize, Study };

inline constexpr LevelModuleRow<LevelResType> LiteracyLevelModules[] = {
    {"game", LevelResType::Game, "Game/", "资源"},
    {"video", LevelResType::Video, "Video/", "认一认资源"},
    {"write", LevelResType::Write, "Write/", "写一写资源"},
    {"practise", LevelResType::Practise, "Practise/", "练一练资源"},
    {"common", LevelResType::Common, "Common/", "资源"},
    {"know", LevelResType::Recognize, "Recognize/", "认一认资源"},
    {"learn", LevelResType::Study, "Study/", "学一学资源"},
};

struct LevelResInfo : LevelPackageRecord<ResInfo, LiteracyLevelModules> {
  int GenericId = 0;  // if above 0, this package is replaced by the shared package with this number
  void JsonMap(const Value& data) override;
};

class LevelResService : public LevelPackageList<LevelResInfo>, public Singleton<LevelResService> {
 public:
  LevelResService();
  void UpdateList(const std::vector<LevelResInfo>& apiLevelList);
  // Returns the package of a level's module. For built-in levels that are missing in the list, it returns a
  // new record.
  std::shared_ptr<LevelResInfo> GetResInfo(int levelId, LevelResType resType);
  // Loads the package list if the server has another one. On tablets of the partner Kestrom, it is always
  // loaded.
  void RequestResList();

  // Returns the folder of a level. The level also counts as the one that is being opened; see AppCrashCache.
  std::string GetItemPath(int itemId) const override;
  std::string GetRecognizePath(int levelId) const { return GetItemPath(levelId) + "Recognize/"; }
  std::string GetStudyPath(int levelId) const { return GetItemPath(levelId) + "Study/"; }
  std::string GetPractisePath(int levelId) const { return GetItemPath(levelId) + "Practise/"; }
  std::string GetWritePath(int levelId) const { return GetItemPath(levelId) + "Write/"; }
  std::string GetCommonPath(int levelId) const { return GetItemPath(levelId) + "Common/"; }

  std::string GetRecognizeDllFilePath(int levelId) const { return GetRecognizePath(levelId) + Dll; }
  std::string GetStudyDllFilePath(int levelId) const { return GetStudyPath(levelId) + Dll; }
  std::string GetPractiseDllFilePath(int levelId) const { return GetPractisePath(levelId) + Dll; }
  std::string GetRecognizeAssetBundlePath(int levelId) const { return GetRecognizePath(levelId) + Bundles; }
  std::string GetStudyAssetBundlePath(int levelId) const { return GetStudyPath(levelId) + Bundles; }
  std::string GetPractiseAssetBundlePath(int levelId) const { return GetPractisePath(levelId) + Bundles; }
  std::string GetWriteAssetBundlePath(int levelId) const { return GetWritePath(levelId) + Bundles; }

  bool NoCheckFileExist() const { return LevelSceneHelper::LevelId == 1; }

 protected:
  bool IsBuiltIn(const PackageRecord& record) const override;
};

namespace LevelDal {
void GetResList(ListCallback<LevelResInfo> callback);
}
template <>
inline constexpr ListSource SourceOf<LevelResService>{&CacheTimeInfo::ResTime, LevelDal::GetResList};

}  // namespace sprout
