#pragma once
// Loads the scene of a downloaded activity that is no lesson: a book, a test, a word card or the fish tank.
//
//   PackageScene{.packages = list, .itemId = id, .sceneName = "scene_1", .back = ActionBack}.Queue(true);
//
// If a package's files can't be loaded, it is downloaded again when it is next opened.
#include <optional>

#include "lessons/LoadHotPatchCtrl.h"
#include "resources/lists/ResService.h"

namespace sprout {

struct PackageScene {
  PackageList& packages;
  int itemId;
  std::string sceneName;
  bool isBuiltIn = false;  // the scene is part of the application; the package contains only its resources
  bool hasScript = false;
  // what covers the screen meanwhile; empty: the current sub-app's loading scene
  std::optional<LoadingType> cover = {};
  Action back = {}, reset = {};  // actions of the back button: leave, start again

  std::shared_ptr<LoadHotPatchCtrl> MakeLoad() const;
  void Queue(bool immediately) const;
};

// Queues a load. Without `immediately`, it waits until another load is started.
void QueueLoad(std::shared_ptr<BaseLoadCtrl> load, bool immediately);

}  // namespace sprout
