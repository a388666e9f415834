#pragma once
// Load controllers for ordinary scenes. Levels with their own scripts and bundles use LoadHotPatchCtrl.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "navigation/loading/LoadingCtrl.h"

namespace sprout {

// Loads the literacy map or another main screen of literacy.
class LoadMainSceneCtrl : public BaseLoadCtrl {
 public:
  bool clearResources = false;  // releases everything that the last level has loaded
  std::string sceneName;
  bool isLoadThemeDone = false;  // set when the map's theme is ready, for which loading doesn't wait
  ~LoadMainSceneCtrl() override;
  void Begin() override;

 private:
  Subscription themeIsDone;
};

class LoadPackageSceneCtrl : public BaseLoadCtrl {
 public:
  bool clearResources = false;  // releases the skeletons of the last scene
  std::string sceneName;
  bool NoAddBackButton = true;
  void Begin() override;
};

// Opens the video player. It reads from this object what to play, and then continues with the next load in
// the queue.
class LoadVideoSceneCtrl : public BaseLoadCtrl {
 public:
  std::vector<std::string> VideoList;  // full paths of the videos
  std::vector<std::string> VideoNameList;
  int LevelId = 0;
  bool inBundle = false;       // the videos are part of the application
  std::string VideoSceneName;  // empty: the current sub-app's video scene
  bool NoAddBackButton = false;
  void Begin() override;
};

// Returns from a level to the scene where it was started.
class LoadBackSceneCtrl : public BaseLoadCtrl {
 public:
  bool ClearResources = false;
  std::string BackSceneName;
  void Begin() override;
};

// Releases the skeletons that a level has loaded, then runs `then`. `step` is the caller's name for the log.
void FreeSkeletons(Action then, std::string step = "ClearMainResources");
void DropScriptsAndBundles();
// sets the function that unloads level scripts; needed because lessons/ is above this folder
void DropLevelScriptsWith(void (*drop)());
// Like FreeSkeletons, but also releases the level's scripts and bundles.
void FreeLevelResources(Action then, std::string step = "RemoveResources");
// Releases skeletons and glyphs that sub-apps have left in memory. Called by the app centre. What is visible
// stays.
void FreeSubAppMemory();
// Replaces the current scene. `then` runs when the new one is ready, but not if it can't be loaded.
void LoadSceneThen(std::string sceneName, Action then);

}  // namespace sprout
