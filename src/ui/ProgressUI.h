#pragma once
// The progress panel for downloads: a ship sails along a bar. While files are unpacked, it shows a spinner
// instead. The cancel button asks the running queue to stop.
#include <cstdint>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

class ProgressUI : public Component {
 public:
  // Shows the panel. The ship and the spoken prompt appear only when the panel opens, not for further files
  // of the same queue.
  void ShowPanel(std::string title, std::string msg, bool isloading);
  void UpdateProgress(float progress);  // `progress` is a share from 0 to 1
  // Shows the progress together with the number of bytes.
  void UpdateProgress(float progress, int64_t downloadLength, int64_t totalLength);
  void CloseProgress();
  void ClickBtnCancel();
  bool IsShowProgress() const { return isShowProgress; }
  void PlayAudio(AudioSource* source, std::string audioPath, Action callback = {});

 protected:
  DESCRIBED;
  virtual std::string_view StopEvent() const;      // the message that the cancel button sends
  virtual bool KeepsBar() const { return false; }  // if true, the next file doesn't reset the bar
  void SetTexts(std::string title, std::string msg, bool isloading);
  void Embark(bool showShip);  // shows or hides the ship; showing it plays the spoken prompt
  void ResetBar();

  Ref<Text> textTitle, textMsg, textProgress;
  Ref<Object> goProgressBarBg, goLoading, Ship;
  Ref<Image> imgProgressBar;
  Ref<AudioSource> audioSource;
  bool isShowProgress = false;
};

// For callers that decide themselves whether to show the ship. With `reload`, the bar keeps its progress.
class EnglishProgressUI : public ProgressUI {
 public:
  using ProgressUI::ShowPanel;
  void ShowPanel(std::string title, std::string msg, bool isloading, bool showShip, bool reload);
};

// The version without ship, spoken prompt and bytes. Some devices have no cancel button.
class ProgressUISpell : public ProgressUI {
 public:
  void Start() override;

 private:
  DESCRIBED;
  std::string_view StopEvent() const override;
  bool KeepsBar() const override { return true; }
  Ref<Object> btnCancel;
};

}  // namespace sprout
