#pragma once
// Opens the assessment of a lesson from the English home screen. The home screen has already checked that the
// assessment is unlocked.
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
