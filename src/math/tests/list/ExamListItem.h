#pragma once
// A test on the list: locked, to be fetched, being fetched, or ready with its best score.
#include "math/tests/list/MathExamLists.h"
#include "navigation/packages/PackageCard.h"

namespace sprout {

bool AreAllExamsOpen();  // by a partner's link

class ExamListItem : public PackageCard {
 public:
  void InitUI(const MathExamListInfo& examListInfo, const std::string& index);
  void UpdateBtnStatus(const PackageRecord* resInfo) override;
  void SetProgress(float progress, int64_t downloadLength, int64_t totalLength) override;
  void SetDownloading() override;
  void SetDownloadPause() override;
  void SetDownloadComplete() override;
  void SetDownloadError() override;
  void Update() override {}  // its waiting panda must not spin

 private:
  DESCRIBED;
  Ref<Image> examLabelNum;
  Ref<Object> goLock, imgThumbLock, examScoreBg;
  Ref<Text> examScore;
};

}  // namespace sprout
