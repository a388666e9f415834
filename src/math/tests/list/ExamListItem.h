#pragma once
// A test on the list: locked, to be fetched, being fetched, or ready with its best score.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "math/tests/list/MathExamLists.h"

namespace sprout {

bool AreAllExamsOpen();  // by a partner's link

class ExamListItem : public Component {
 public:
  std::function<void(int)> actionClick;
  int ItemId = 0;

  void InitUI(const MathExamListInfo& examListInfo, const std::string& index);
  void UpdateBtnStatus(const MathModuleResInfo* resInfo);
  void SetLoading();
  void SetProgress(float progress, int64_t downloadLength, int64_t totalLength);
  void SetDownloading();
  void SetDownloadPause();
  void SetDownloadComplete();
  void SetDownloadError();
  void ClickItem() { actionClick(ItemId); }
  void SetImage(const std::string& url, Image* image);

 private:
  DESCRIBED;
  Ref<Image> imgThumb, examLabelNum, imgProgress;
  Ref<Object> panelLock, goLock, goProgressBg, goDownload, goLoading, imgThumbLock, examScoreBg;
  Ref<Text> textTitle, examScore, textProgress;
};

}  // namespace sprout
