#pragma once
// The scene of a downloaded activity beside the lessons: a book, a test, a word card, the fish tank.
//
//   PackageScene{.packages = list, .itemId = id, .sceneName = "scene_1", .back = ActionBack}.Queue(true);
//
// A package whose files cannot be loaded is downloaded again when it is opened next.
#include <optional>

#include "lessons/LoadHotPatchCtrl.h"
#include "resources/lists/ResService.h"

namespace sprout {

struct PackageScene {
  PackageList& packages;
  int itemId;
  std::string sceneName;
  bool isBuiltIn = false;  // the scene comes with the application, and only its resources with the package
  bool hasScript = false;
  std::optional<LoadingType> cover = {};  // none: the loading scene of the sub-app in use
  Action back = {}, reset = {};           // of the back button

  std::shared_ptr<LoadHotPatchCtrl> MakeLoad() const;
  void Queue(bool immediately) const;
};

// Without `immediately` it waits for the next load that starts.
void QueueLoad(std::shared_ptr<BaseLoadCtrl> load, bool immediately);

}  // namespace sprout
