#pragma once
// Opens a lesson's assessment directly from the English home, which has already checked that it is
// unlocked.
#include "navigation/packages/PackageOpener.h"

namespace sprout {

class EnglishTestController : public PackageOpener {
 public:
  EnglishTestController();
  void EnterLevel(int assessmentId) override;
  void Start() override;

 private:
  void RequestAssessmentList() { RequestList(); }
  void Open(int assessmentId) override;
};

}  // namespace sprout
