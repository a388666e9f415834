#pragma once
// A test in the list. It is locked, not downloaded, being downloaded, or ready with its best score.
#include "math/quizzes/list/MathExamLists.h"
#include "navigation/packages/PackageCard.h"

namespace sprout {

bool AreAllExamsOpen();  // a partner's link has unlocked all tests

class ExamListItem : public PackageCard {
 public:
  void InitUI(const MathExamListInfo& examListInfo, const std::string& index);
  void UpdateBtnStatus(const PackageRecord* resInfo) override;
  void SetProgress(float progress, int64_t downloadLength, int64_t totalLength) override;
  void SetDownloading() override;
  void SetDownloadPause() override;
  void SetDownloadComplete() override;
  void SetDownloadError() override;
  void Update() override {}  // keeps the loading sign from rotating, as it does in other cards

 private:
  DESCRIBED;
  Ref<Image> examLabelNum;
  Ref<Object> goLock, imgThumbLock, examScoreBg;
  Ref<Text> examScore;
};

}  // namespace sprout
