#pragma once
// Leads through a pinyin lesson: its films, its writing scenes, its three games and at last the cup. The
// lesson's scripts say what comes next; LevelBehaviour loads it.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "pinyin/downloads/PinyinPackages.h"
#include "platform/Singleton.h"

namespace sprout {

// How a lesson was entered, and how far it has come.
enum class VisitSceneType {
  BeginScene,     // all of it
  ChoseScene,     // one of its games
  WriteScene,     // only its writing
  CompleteScene,  // the chosen game was reached: whatever follows leads home
  GoMainScene     // it is complete: the closing films lead to the cup
};
DESCRIBE_ENUM(VisitSceneType, BeginScene, ChoseScene, WriteScene, CompleteScene, GoMainScene);

class LevelManager : public Entity, public Singleton<LevelManager> {
 public:
  LevelManager();

  // Each takes the record of the lesson's game package.
  void EnterLevel(const LocalLevelResInfo& resInfo);
  void EnterScene(const LocalLevelResInfo& resInfo);  // the one in NextSceneName
  void EnterWriteScene(const LocalLevelResInfo& resInfo, int writeIndex);

  void LoadNextScene(std::string sceneName);                  // behind the device's mask
  void LoadNextScene(std::string sceneName, bool goLoading);  // through the loading scene, in either case
  // A film, then the scene. Without the film's file the scene comes at once.
  void LoadVideoScene(std::string videoName, std::string nextSceneName, bool showTransition = true);
  void LoadVideoSceneForList(std::string nextSceneName, bool showTransition = true);  // the queued films
  void CompleteLevel(std::string videoName);
  void GoVideoScene(bool showTransition);
  bool checkVideoExist();  // any of the queued ones

  std::vector<std::string>& GetVideoList() { return videoList; }
  void SetVideoList(std::vector<std::string> names) { videoList = std::move(names); }
  static LevelResTypeSpell GetScenetype(std::string sceneName);
  LevelResTypeSpell GetNextSceneType() const { return GetScenetype(NextSceneName); }
  std::string GetGameCommonPath() const;  // the loose files of the running lesson's games
  bool IsNewWriteVersion() const;         // of the running lesson's writing package

  std::string LevelName;  // "Level7"
  int LevelId = 0;
  VisitSceneType VisitScene = VisitSceneType::BeginScene;
  std::string NextSceneName;
  static inline int Star = 0;  // earned in the lesson that has just ended

 private:
  void Enter(const LocalLevelResInfo& resInfo);
  bool LeavesChosenScene() const;  // and goes home, if so
  bool HasVideo(const std::string& name) const;
  void FinishShowTransition(const std::string& receiver);

  std::vector<std::string> videoList;
  size_t checkIndex = 0;
  Subscription covered;
};

}  // namespace sprout
