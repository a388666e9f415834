#pragma once
// The map's panel that shows the progress while a level is downloaded. Whoever creates it sets the action for
// closing it.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Progress.h"

namespace sprout {

class DownloadPanel : public Component {
 public:
  Action actionClose;
  void SetProgress(float progress);  // a share from 0 to 1
  void ShowSlow();                   // shows a note about a slow network until the next progress
  void HideProgress();
  void ClickClose();  // runs the action and destroys the panel
  void Start() override;

 private:
  DESCRIBED;
  Ref<Object> goProgress;
  Ref<ProgressBar> imgProgress;
  Ref<Text> textSlow;
  Ref<AudioSource> audioDub;
};

}  // namespace sprout
