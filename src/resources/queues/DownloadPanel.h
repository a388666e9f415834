#pragma once
// A panel on the level map that shows the progress while a level is downloaded. The code that creates the
// panel sets `actionClose`, which runs when the user closes the panel.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Progress.h"

namespace sprout {

class DownloadPanel : public Component {
 public:
  Action actionClose;
  void SetProgress(float progress);  // `progress` is the downloaded share, from 0 to 1
  void ShowSlow();  // shows a note that the network is slow; the next call of SetProgress hides it
  void HideProgress();
  void ClickClose();  // runs `actionClose` and destroys the panel
  void Start() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  Ref<Object> goProgress;
  Ref<ProgressBar> imgProgress;
  Ref<Text> textSlow;
  Ref<AudioSource> audioDub;
};

}  // namespace sprout
