#pragma once
// Loads one scene of a lesson. Instead of the global back button it brings the lesson's own toolbar.
#include "lessons/LoadHotPatchCtrl.h"

namespace sprout {

class LevelHotPatchCtrl : public LoadHotPatchCtrl {
 public:
  LevelHotPatchCtrl();  // with the lesson runner's ways back and anew
  void LoadSceneComplete() override;
};

// Puts a load into the queue and begins it.
void StartLoading(std::shared_ptr<BaseLoadCtrl> load);

}  // namespace sprout
