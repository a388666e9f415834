#pragma once
// The list of the pinyin lessons' packages with their state on this device, stored in "LevelResList.txt",
// and the paths of their files. Paths of folders end with "/".
#include <string_view>

#include "pinyin/lessons/LevelDalSpell.h"
#include "platform/Singleton.h"

namespace sprout {

// The base class keeps the records. It is private because pinyin's packages have their own folders.
class LevelResListServiceSpell : public Singleton<LevelResListServiceSpell>, ResService<LocalLevelResInfo> {
 public:
  using Type = LevelResTypeSpell;
  static constexpr std::string_view SceneEnding = ".scene";
  // The file name of a scene's bundle. Bundles of lesson 1 have no file extension.
  static std::string SceneFile(int levelId, std::string_view sceneName);

  LevelResListServiceSpell();
  void InitResPath() const;

  using ResService::Forget, ResService::GetList, ResService::SaveConfig;
  // Adds new packages to the list. Known packages get the new address and version but keep their state;
  // none is removed.
  void UpdateList(const std::vector<LevelResInfoSpell>& apiList);
  // null if the list doesn't contain the package
  std::shared_ptr<LocalLevelResInfo> GetResInfo(int levelId, Type resType);
  static float GetLevelBundleResVersion(Type resType);  // the version of the package in the built-in lesson 1

  static std::string GetLevelResDirectory(Type resType);  // the folder's name without its path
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
  bool NoCheckFileExist() const;  // the running lesson is built in, so its files need no check

  // Whether the lesson ships with the application. Only lesson 1 can, and without its training.
  bool IsBuiltIn(int levelId) const { return levelId == 1 && shipsLevel1; }
  bool shipsLevel1;

 private:
  std::string GetConfigFile() const override;
  bool IsBuiltIn(const PackageRecord& package) const override;
  void SetUp(LocalLevelResInfo& package, Type resType) const;  // sets up the record of a new package
  // Returns a file's path in the downloaded package, or in the built-in one if no newer package was
  // downloaded.
  std::string Locate(int levelId, Type resType, const std::string& relative);
};

template <>
inline constexpr ListSource SourceOf<LevelResListServiceSpell>{&CacheTimeInfoPinYin::ResTime,
                                                               LevelDalSpell::GetResList};

}  // namespace sprout
