#pragma once
// The packages of the pinyin lessons with their state on this device, kept in "LevelResList.txt", and where
// their files lie. Folders end with "/".
#include <string_view>

#include "pinyin/lessons/LevelDalSpell.h"
#include "platform/Singleton.h"

namespace sprout {

// The shared list keeps the records; the folders are pinyin's own, so that the base is private.
class LevelResListServiceSpell : public Singleton<LevelResListServiceSpell>, ResService<LocalLevelResInfo> {
 public:
  using Type = LevelResTypeSpell;
  static constexpr std::string_view SceneEnding = ".scene";
  // The bundle of a lesson's scene. Those of lesson 1 have no ending.
  static std::string SceneFile(int levelId, std::string_view sceneName);

  LevelResListServiceSpell();
  void InitResPath() const;

  using ResService::Forget, ResService::GetList, ResService::SaveConfig;
  // Known packages get the new address and version and keep their state; none is dropped.
  void UpdateList(const std::vector<LevelResInfoSpell>& apiList);
  std::shared_ptr<LocalLevelResInfo> GetResInfo(int levelId, Type resType);  // none when it is not listed
  static float GetLevelBundleResVersion(Type resType);                       // of the built-in lesson 1

  static std::string GetLevelResDirectory(Type resType);  // only the folder's name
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
  bool NoCheckFileExist() const;  // the running lesson is built in: nobody looks for its files

  // Whether the application ships with that lesson; only lesson 1 can, without its training.
  bool IsBuiltIn(int levelId) const { return levelId == 1 && shipsLevel1; }
  bool shipsLevel1;

 private:
  std::string GetConfigFile() const override;
  bool IsBuiltIn(const PackageRecord& package) const override;
  void SetUp(LocalLevelResInfo& package, Type resType) const;  // one that was not known before
  // Within the built-in copy, unless a newer one was downloaded.
  std::string Locate(int levelId, Type resType, const std::string& relative);
};

template <>
inline constexpr ListSource SourceOf<LevelResListServiceSpell>{&CacheTimeInfoPinYin::ResTime,
                                                               LevelDalSpell::GetResList};

}  // namespace sprout
