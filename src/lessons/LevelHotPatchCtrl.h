#pragma once
// Loads a scene of a lesson. It shows the lesson's own toolbar instead of the global back button.
#include "lessons/LoadHotPatchCtrl.h"

namespace sprout {

class LevelHotPatchCtrl : public LoadHotPatchCtrl {
 public:
  LevelHotPatchCtrl();  // sets the lesson runner's actions for going back and starting again
  void LoadSceneComplete() override;
};

// Adds a load to the queue and starts it.
void StartLoading(std::shared_ptr<BaseLoadCtrl> load);

}  // namespace sprout
