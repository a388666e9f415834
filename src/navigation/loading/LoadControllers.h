#pragma once
// Load controllers, which load one scene each. These are for ordinary scenes. Scenes of levels with their own
// scripts and bundles are loaded by LoadHotPatchCtrl.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "navigation/loading/LoadingCtrl.h"

namespace sprout {

// Loads the map of literacy levels or another main screen of the literacy sub-app.
class LoadMainSceneCtrl : public BaseLoadCtrl {
 public:
  bool clearResources = false;  // if true, everything that the last level has loaded is released first
  std::string sceneName;
  // True once the theme of the map is loaded; the map is shown even before that.
  bool isLoadThemeDone = false;
  ~LoadMainSceneCtrl() override;
  void Begin() override;

 private:
  Subscription themeIsDone;
};

class LoadPackageSceneCtrl : public BaseLoadCtrl {
 public:
  bool clearResources = false;  // if true, the skeletons of the last scene are released first
  std::string sceneName;
  bool NoAddBackButton = true;
  void Begin() override;
};

// Opens the video player. The player reads from this object which videos to play. After the last one,
// LoadingCtrl loads the next scene in its queue.
class LoadVideoSceneCtrl : public BaseLoadCtrl {
 public:
  std::vector<std::string> VideoList;  // the full paths of the videos
  std::vector<std::string> VideoNameList;
  int LevelId = 0;
  bool inBundle = false;       // true if the videos ship with the application
  std::string VideoSceneName;  // the scene with the video player; if empty, that of the current sub-app
  bool NoAddBackButton = false;
  void Begin() override;
};

// Leaves a level and returns to the scene from which it was opened.
class LoadBackSceneCtrl : public BaseLoadCtrl {
 public:
  bool ClearResources = false;
  std::string BackSceneName;
  void Begin() override;
};

// Releases the skeletons that a level has loaded, then runs `then`. `step` is a text for the log that names
// the caller.
void FreeSkeletons(Action then, std::string step = "ClearMainResources");
void DropScriptsAndBundles();
// Sets the function that unloads level scripts. It is passed as a pointer, because code in this folder can't
// include headers of src/lessons.
void DropLevelScriptsWith(void (*drop)());
// Releases the skeletons, scripts and bundles that a level has loaded, then runs `then`.
void FreeLevelResources(Action then, std::string step = "RemoveResources");
// Releases the skeletons and cached glyphs that sub-apps have left in memory. The app centre calls it when it
// opens. What is visible on the screen is kept.
void FreeSubAppMemory();
// Replaces the current scene by another one. `then` runs when the new scene is ready. If the scene can't be
// loaded, `then` doesn't run.
void LoadSceneThen(std::string sceneName, Action then);

}  // namespace sprout
