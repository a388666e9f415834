#pragma once
// Downloads the themes for all pages of the map when its scene starts, and sends a message at the end. The
// message is also sent after a failure or when the child skips the download.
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

  Ref<Object> downloadUI;    // the progress display, hidden while nothing is downloaded
  Ref<Object> anim1, anim2;  // two strips that form an endless animated band
  Ref<Image> imgProgress;
  Ref<Text> textTitle, textProgress;
  std::shared_ptr<BatchDownloadQueue> themeQueue;
  // In bytes: the size of all downloads of this run, and that of the complete ones.
  int64_t totalSize = 0, downloadSize = 0;
  bool showProgress = false;
};

// The alert after a failed download, with buttons to retry or skip.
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
