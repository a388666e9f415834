#pragma once
// After a login: brings the device's literacy progress and the back end's together. Learners who have only
// progress of earlier versions get it converted.
#include "platform/StepQueue.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

// Always completes: a child may learn without a network.
class StudyProgressStep : public ILoginStep {
 public:
  void Begin() override;

 private:
  void DealOldProgress();
  void SyncOldProgress(const std::vector<StudyProgressInfo>& oldList);
  void End();
};

// An old level stood for a unit of today's.
std::vector<StudyProgressInfo> ConvertOldProgress(const std::vector<StudyProgressInfo>& oldList);

}  // namespace sprout
