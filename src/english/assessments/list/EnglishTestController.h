#pragma once
// Opens a lesson's assessment straight from the English home, which has checked that it is unlocked.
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
