#pragma once
// Runs a pinyin lesson: its films, its writing scenes, its three games and the cup. The lesson's scripts
// say which scene comes next; LevelBehaviour loads it.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "pinyin/downloads/PinyinPackages.h"
#include "platform/Singleton.h"

namespace sprout {

// How the child entered a pinyin lesson, and how far it has come.
enum class VisitSceneType {
  BeginScene,     // plays the whole lesson
  ChoseScene,     // plays only one of the lesson's games
  WriteScene,     // plays only the lesson's writing scenes
  CompleteScene,  // the chosen game was reached; the next scene change leads home
  GoMainScene     // the lesson is complete; after the closing films comes the cup
};
DESCRIBE_ENUM(VisitSceneType, BeginScene, ChoseScene, WriteScene, CompleteScene, GoMainScene);

class LevelManager : public Entity, public Singleton<LevelManager> {
 public:
  LevelManager();

  // These functions take the record of the lesson's game package.
  void EnterLevel(const LocalLevelResInfo& resInfo);
  void EnterScene(const LocalLevelResInfo& resInfo);  // enters the scene that NextSceneName names
  void EnterWriteScene(const LocalLevelResInfo& resInfo, int writeIndex);

  void LoadNextScene(std::string sceneName);  // loads the scene while the device's cover hides the screen
  // opens the loading scene first; `goLoading` has no effect
  void LoadNextScene(std::string sceneName, bool goLoading);
  // Plays a film, then opens the scene. If the film's file is missing, the scene opens at once.
  void LoadVideoScene(std::string videoName, std::string nextSceneName, bool showTransition = true);
  // plays the queued films, then opens the scene
  void LoadVideoSceneForList(std::string nextSceneName, bool showTransition = true);
  void CompleteLevel(std::string videoName);
  void GoVideoScene(bool showTransition);
  bool checkVideoExist();  // whether any of the queued films exists

  std::vector<std::string>& GetVideoList() { return videoList; }
  void SetVideoList(std::vector<std::string> names) { videoList = std::move(names); }
  static LevelResTypeSpell GetScenetype(std::string sceneName);
  LevelResTypeSpell GetNextSceneType() const { return GetScenetype(NextSceneName); }
  std::string GetGameCommonPath() const;  // the folder of the files that the running lesson's games share
  bool IsNewWriteVersion() const;         // whether the running lesson's writing package has the new format

  std::string LevelName;  // the folder name of the running lesson, such as "Level7"
  int LevelId = 0;
  VisitSceneType VisitScene = VisitSceneType::BeginScene;
  std::string NextSceneName;
  static inline int Star = 0;  // the stars earned in the lesson that has just ended

 private:
  void Enter(const LocalLevelResInfo& resInfo);
  bool LeavesChosenScene() const;  // goes home and returns true if the chosen game is over
  bool HasVideo(const std::string& name) const;
  void FinishShowTransition(const std::string& receiver);

  std::vector<std::string> videoList;
  size_t checkIndex = 0;
  Subscription covered;
};

}  // namespace sprout
