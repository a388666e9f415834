#pragma once
// Loads the scene of a downloaded activity that isn't a lesson, for example a book, a test, a word card or
// the fish tank.
//
//   PackageScene{.packages = list, .itemId = id, .sceneName = "scene_1", .back = ActionBack}.Queue(true);
//
// If a file of the package can't be loaded, the package is downloaded again when it is opened the next time.
#include <optional>

#include "lessons/LoadHotPatchCtrl.h"
#include "resources/lists/ResService.h"

namespace sprout {

struct PackageScene {
  PackageList& packages;
  int itemId;
  std::string sceneName;
  // True if the scene ships with the application and the package only contains its resources.
  bool isBuiltIn = false;
  bool hasScript = false;
  // The loading screen that is shown while the scene is loaded. If it is empty, the usual one of the current
  // sub-app is shown.
  std::optional<LoadingType> cover = {};
  // `back` runs when the child leaves the activity, `reset` when the child starts it again.
  Action back = {}, reset = {};

  std::shared_ptr<LoadHotPatchCtrl> MakeLoad() const;
  void Queue(bool immediately) const;
};

// Adds a scene to the queue of LoadingCtrl. If `immediately` is true, the queue starts to load at once;
// otherwise it waits until another caller starts it.
void QueueLoad(std::shared_ptr<BaseLoadCtrl> load, bool immediately);

}  // namespace sprout
