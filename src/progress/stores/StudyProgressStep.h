#pragma once
// A step after each login: merges the device's literacy progress with the back end's. If there is only
// progress from an earlier version of the application, it is converted.
#include "platform/StepQueue.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

// Never fails the login, because children may learn without a connection.
class StudyProgressStep : public ILoginStep {
 public:
  void Begin() override;

 private:
  void DealOldProgress();
  void SyncOldProgress(const std::vector<StudyProgressInfo>& oldList);
  void End();
};

// Converts levels of earlier versions; each becomes the six levels of a unit.
std::vector<StudyProgressInfo> ConvertOldProgress(const std::vector<StudyProgressInfo>& oldList);

}  // namespace sprout
