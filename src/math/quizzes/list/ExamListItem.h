#pragma once
// A quiz in the list of mathematics quizzes. The quiz is locked, not downloaded, being downloaded, or ready
// with its best score.
#include "math/quizzes/list/MathExamLists.h"
#include "navigation/packages/PackageCard.h"

namespace sprout {

// True if a link from a partner's application has unlocked all quizzes.
bool AreAllExamsOpen();

class ExamListItem : public PackageCard {
 public:
  void InitUI(const MathExamListInfo& examListInfo, const std::string& index);
  void UpdateBtnStatus(const PackageRecord* resInfo) override;
  void SetProgress(float progress, int64_t downloadLength, int64_t totalLength) override;
  void SetDownloading() override;
  void SetDownloadPause() override;
  void SetDownloadComplete() override;
  void SetDownloadError() override;
  // Keeps the loading sign still. In other lists it rotates.
  void Update() override {}

 private:
  DESCRIBED;
  Ref<Image> examLabelNum;
  Ref<Object> goLock, imgThumbLock, examScoreBg;
  Ref<Text> examScore;
};

}  // namespace sprout
