#pragma once
// Load controllers for ordinary scenes. Levels with scripts and bundles of their own have LoadHotPatchCtrl.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "navigation/loading/LoadingCtrl.h"

namespace sprout {

// The literacy map, or another main screen of literacy.
class LoadMainSceneCtrl : public BaseLoadCtrl {
 public:
  bool clearResources = false;  // everything that the last level has loaded
  std::string sceneName;
  bool isLoadThemeDone = false;  // the load does not wait for it
  ~LoadMainSceneCtrl() override;
  void Begin() override;

 private:
  Subscription themeIsDone;
};

class LoadPackageSceneCtrl : public BaseLoadCtrl {
 public:
  bool clearResources = false;  // only the skeletons
  std::string sceneName;
  bool NoAddBackButton = true;
  void Begin() override;
};

// The video player, which takes what it plays from here and then goes on with the next load that waits.
class LoadVideoSceneCtrl : public BaseLoadCtrl {
 public:
  std::vector<std::string> VideoList;  // full paths
  std::vector<std::string> VideoNameList;
  int LevelId = 0;
  bool inBundle = false;       // built in
  std::string VideoSceneName;  // empty: that of the application in use
  bool NoAddBackButton = false;
  void Begin() override;
};

// From a level back to where it was started.
class LoadBackSceneCtrl : public BaseLoadCtrl {
 public:
  bool ClearResources = false;
  std::string BackSceneName;
  void Begin() override;
};

// Drops what a level has loaded, then goes on. `step` names who asked, for the log of a failure.
void FreeSkeletons(Action then, std::string step = "ClearMainResources");
void DropScriptsAndBundles();
void DropLevelScriptsWith(void (*drop)());  // the script host lies above, in lessons/
void FreeLevelResources(Action then, std::string step = "RemoveResources");  // also scripts and bundles
// For the app centre: drops the skeletons and glyphs that sub-apps have left behind. What is shown stays.
void FreeSubAppMemory();
// In place of the present scene; `then` runs once it stands, not when it could not be loaded.
void LoadSceneThen(std::string sceneName, Action then);

}  // namespace sprout
