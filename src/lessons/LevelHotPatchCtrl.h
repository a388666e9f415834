#pragma once
// Loads a scene of a lesson. In the scene, the lesson's own toolbar is shown instead of the general back
// button.
#include "lessons/LoadHotPatchCtrl.h"

namespace sprout {

class LevelHotPatchCtrl : public LoadHotPatchCtrl {
 public:
  LevelHotPatchCtrl();  // sets what happens when the child leaves the lesson or starts it again
  void LoadSceneComplete() override;
};

// Adds a scene to the queue of LoadingCtrl and starts loading it.
void StartLoading(std::shared_ptr<BaseLoadCtrl> load);

}  // namespace sprout
