#pragma once
// Runs a pinyin lesson: its films, its writing scenes, its three games and the award of the trophy. The
// lesson's scripts name the next scene, and LevelBehaviour loads it.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "pinyin/downloads/PinyinPackages.h"
#include "platform/Singleton.h"

namespace sprout {

// How the child entered a pinyin lesson, and how far the lesson has come.
enum class VisitSceneType {
  BeginScene,  // the child plays the whole lesson
  ChoseScene,  // the child has chosen a single game of the lesson, which isn't loaded yet
  WriteScene,  // the child plays only the lesson's writing scenes
  // The single game that the child has chosen is loaded; the next scene change leads back to the pinyin home
  // screen.
  CompleteScene,
  GoMainScene  // the lesson is complete; the trophy scene follows after the last films
};
DESCRIBE_ENUM(VisitSceneType, BeginScene, ChoseScene, WriteScene, CompleteScene, GoMainScene);

class LevelManager : public Entity, public Singleton<LevelManager> {
 public:
  LevelManager();

  // These functions start a lesson, one of its scenes or its writing scenes. `resInfo` is the record of the
  // lesson's game package.
  void EnterLevel(const LocalLevelResInfo& resInfo);
  // Opens the scene of the lesson whose name is in `NextSceneName`.
  void EnterScene(const LocalLevelResInfo& resInfo);
  void EnterWriteScene(const LocalLevelResInfo& resInfo, int writeIndex);

  void LoadNextScene(std::string sceneName);  // loads and opens the scene behind the device's loading screen
  // opens the loading scene, which then loads the scene `sceneName`; `goLoading` has no effect
  void LoadNextScene(std::string sceneName, bool goLoading);
  // Plays a film, then opens the scene `nextSceneName`. If the film's file is missing, opens the scene at
  // once.
  void LoadVideoScene(std::string videoName, std::string nextSceneName, bool showTransition = true);
  // plays the films in the queue, then opens the scene
  void LoadVideoSceneForList(std::string nextSceneName, bool showTransition = true);
  void CompleteLevel(std::string videoName);
  void GoVideoScene(bool showTransition);
  bool checkVideoExist();  // returns true if the file of at least one of the queued films exists

  std::vector<std::string>& GetVideoList() { return videoList; }
  void SetVideoList(std::vector<std::string> names) { videoList = std::move(names); }
  static LevelResTypeSpell GetScenetype(std::string sceneName);
  LevelResTypeSpell GetNextSceneType() const { return GetScenetype(NextSceneName); }
  // Returns the folder with the files that all games of the running lesson use.
  std::string GetGameCommonPath() const;
  // Returns whether the running lesson's writing package contains the newer kind of scenes for tracing
  // letters, in which everything is smaller.
  bool IsNewWriteVersion() const;

  std::string LevelName;  // the folder name of the running lesson, such as "Level7"
  int LevelId = 0;
  VisitSceneType VisitScene = VisitSceneType::BeginScene;
  std::string NextSceneName;
  static inline int Star = 0;  // the stars earned in the lesson that has just ended

 private:
  void Enter(const LocalLevelResInfo& resInfo);
  // Returns to the pinyin home screen and returns true if the child has finished the one game it had chosen.
  bool LeavesChosenScene() const;
  bool HasVideo(const std::string& name) const;
  void FinishShowTransition(const std::string& receiver);

  std::vector<std::string> videoList;
  size_t checkIndex = 0;
  Subscription covered;
};

}  // namespace sprout
