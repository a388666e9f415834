#pragma once
// Downloads the themes for all pages of the literacy map as soon as the component starts. At the end, a
// message is sent on the message bus, even if the download has failed or was skipped.
#include <string>

#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "resources/lists/ThemeResService.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

class DownloadTheme : public Component {
 public:
  void RequestTheme();
  void ClickSkin() { ActionSkin(); }
  void Start() override { RequestTheme(); }
  void Update() override;

 private:
  DESCRIBED;
  void DownloadRes();
  std::shared_ptr<BatchDownloadItem> Download(const std::shared_ptr<ThemeResInfo>& theme);
  void MakeQueue();
  void Progress(float share, int64_t downloaded, int64_t total);
  void ShowAlert(std::string message);
  void ActionSkin();
  static void CompleteDownloadTheme();

  Ref<Object> downloadUI;    // the object that shows the progress; hidden while nothing is downloaded
  Ref<Object> anim1, anim2;  // two picture strips that move one behind the other and form an endless band
  Ref<Image> imgProgress;
  Ref<Text> textTitle, textProgress;
  std::shared_ptr<BatchDownloadQueue> themeQueue;
  // Two numbers of bytes: the size of all themes that have to be downloaded now, and of those that are
  // already complete.
  int64_t totalSize = 0, downloadSize = 0;
  bool showProgress = false;
};

// The alert that is shown after a failed download of a theme. It has one button to try again and one to skip
// the download.
class DownloadThemeAlert : public Component {
 public:
  Action actionSkin, actionRetry;
  void SetMsg(std::string alertMsg);
  void ClickSkin() { Close(actionSkin); }
  void ClickRetry() { Close(actionRetry); }

 private:
  DESCRIBED;
  void Close(Action action);
  Ref<Text> textMsg;
  Ref<AudioSource> audioDub;
};

}  // namespace sprout
