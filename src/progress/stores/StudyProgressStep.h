#pragma once
// Merges the progress in the literacy course on the device with that on the back end, after each login. If
// there is only progress from an earlier version of the application, it is converted first.
#include "platform/StepQueue.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

// The step after a login that merges the progress in the literacy course. It always succeeds, because
// children may also learn without a connection.
class StudyProgressStep : public ILoginStep {
 public:
  void Begin() override;

 private:
  void DealOldProgress();
  void SyncOldProgress(const std::vector<StudyProgressInfo>& oldList);
  void End();
};

// Converts the progress of earlier versions of the application. One of their levels becomes the six levels of
// a unit.
std::vector<StudyProgressInfo> ConvertOldProgress(const std::vector<StudyProgressInfo>& oldList);

}  // namespace sprout
