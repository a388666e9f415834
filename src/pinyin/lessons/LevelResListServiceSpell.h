#pragma once
// Keeps the list of the pinyin lessons' packages and their download states in "LevelResList.txt", and returns
// the paths of files in the packages. Paths of folders end with "/".
#include <string_view>

#include "pinyin/lessons/LevelDalSpell.h"
#include "platform/Singleton.h"

namespace sprout {

// Manages the records of the pinyin sub-app's packages. The inheritance is private, because some functions of
// the base class return paths that are wrong for this sub-app.
class LevelResListServiceSpell : public Singleton<LevelResListServiceSpell>, ResService<LocalLevelResInfo> {
 public:
  using Type = LevelResTypeSpell;
  static constexpr std::string_view SceneEnding = ".scene";
  // Returns the file name of a scene's bundle. For lesson 1 it has no file extension.
  static std::string SceneFile(int levelId, std::string_view sceneName);

  LevelResListServiceSpell();
  void InitResPath() const;

  using ResService::Forget, ResService::GetList, ResService::SaveConfig;
  // Adds new packages to the list. Packages that are already in the list get the new address and version, but
  // keep their state; none is removed.
  void UpdateList(const std::vector<LevelResInfoSpell>& apiList);
  // returns the record of a package; null if the list doesn't contain the package
  std::shared_ptr<LocalLevelResInfo> GetResInfo(int levelId, Type resType);
  // Returns the version that a kind of package (such as the films) has in the built-in lesson 1.
  static float GetLevelBundleResVersion(Type resType);

  // Returns the name of the folder for a kind of package (such as the films), without the path.
  static std::string GetLevelResDirectory(Type resType);
  static std::string GetLevelResPath(Type resType);
  static std::string GetLevelGameDirectory() { return GetLevelResPath(Type::Game); }
  static std::string GetLevelExamDirectory() { return GetLevelResPath(Type::Exam); }
  static std::string GetLevelReadDirectory() { return GetLevelResPath(Type::Read); }
  static std::string GetLevelSpellDirectory() { return GetLevelResPath(Type::Spell); }
  static std::string GetLevelVideoDirectory() { return GetLevelResPath(Type::Video); }
  static std::string GetLevelWriteDirectory() { return GetLevelResPath(Type::Write); }
  static std::string GetLevelTrainDirectory() { return GetLevelResPath(Type::Train); }
  static std::string GetLevelTrainFullDirectory() { return GetLevelTrainDirectory() + "Level"; }

  std::string GetResourcePath(int levelId, Type resType, std::string_view fileName);
  std::string GetLevelResourcePath(int levelId, std::string_view fileName);
  std::string GetResourceDir(int levelId, Type resType);
  std::string GetVideoPath(int levelId, std::string_view videoName);
  std::string GetLevelDllPath(int levelId, Type resType);
  bool CheckVideoInBundle(int levelId, std::string_view videoName);
  // Returns whether the running lesson is built in, so that its files needn't be checked.
  bool NoCheckFileExist() const;

  // Returns whether the lesson is built into the application. Only lesson 1 can be, and even then its package
  // with the syllable training must be downloaded.
  bool IsBuiltIn(int levelId) const { return levelId == 1 && shipsLevel1; }
  bool shipsLevel1;

 private:
  std::string GetConfigFile() const override;
  bool IsBuiltIn(const PackageRecord& package) const override;
  std::vector<std::string> DownloadFolders() const override;
  // Fills in the record of a package that was added to the list.
  void SetUp(LocalLevelResInfo& package, Type resType) const;
  // Returns the path of a file in a package. Uses the downloaded package if it is newer than the built-in
  // one.
  std::string Locate(int levelId, Type resType, const std::string& relative);
};

template <>
inline constexpr ListSource SourceOf<LevelResListServiceSpell>{&CacheTimeInfoPinYin::ResTime,
                                                               LevelDalSpell::GetResList};

}  // namespace sprout
