#pragma once
// Brings the looks of all pages of the map to this device as soon as its scene starts, and says so on the
// message bus. Whatever goes wrong, that word comes: the child may skip.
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

  Ref<Object> downloadUI;    // hidden until there is something to wait for
  Ref<Object> anim1, anim2;  // an endless band of two strips
  Ref<Image> imgProgress;
  Ref<Text> textTitle, textProgress;
  std::shared_ptr<BatchDownloadQueue> themeQueue;
  int64_t totalSize = 0, downloadSize = 0;  // of this run: in all, and of what has come whole
  bool showProgress = false;
};

// Something went wrong: try again, or go on without.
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
