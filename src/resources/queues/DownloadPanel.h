#pragma once
// The map's panel while a level is being fetched. Its creator sets what closing it does.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Progress.h"

namespace sprout {

class DownloadPanel : public Component {
 public:
  Action actionClose;
  void SetProgress(float progress);  // 0 to 1
  void ShowSlow();                   // until the next progress
  void HideProgress();
  void ClickClose();  // acts, and goes away
  void Start() override;

 private:
  DESCRIBED;
  Ref<Object> goProgress;
  Ref<ProgressBar> imgProgress;
  Ref<Text> textSlow;
  Ref<AudioSource> audioDub;
};

}  // namespace sprout
