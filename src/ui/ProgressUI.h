#pragma once
// The progress panel for downloads, on which a ship sails along a bar. While a downloaded file is unpacked, a
// spinner replaces the bar. The cancel button stops the download.
#include <cstdint>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

class ProgressUI : public Component {
 public:
  // Shows the progress panel. The ship only appears when the panel opens, not again for each further file. If
  // the panel stays open for some seconds, a voice asks the child to wait.
  void ShowPanel(std::string title, std::string msg, bool isloading);
  void UpdateProgress(float progress);  // `progress` is the downloaded share, from 0 to 1
  // Shows the progress together with the number of downloaded bytes and the total.
  void UpdateProgress(float progress, int64_t downloadLength, int64_t totalLength);
  void CloseProgress();
  void ClickBtnCancel();
  bool IsShowProgress() const { return isShowProgress; }
  void PlayAudio(AudioSource* source, std::string audioPath, Action callback = {});

 protected:
  DESCRIBED;
  virtual std::string_view StopEvent() const;  // the name of the message that the cancel button sends
  // If true, the bar continues from its position when the next file begins; otherwise it starts again at 0.
  virtual bool KeepsBar() const { return false; }
  void SetTexts(std::string title, std::string msg, bool isloading);
  void ShowShip(bool on);  // shows or hides the ship; when it appears, the spoken request to wait is due soon
  void ResetBar();

  Ref<Text> textTitle, textMsg, textProgress;
  Ref<Object> goProgressBarBg, goLoading, Ship;
  Ref<Image> imgProgressBar;
  Ref<AudioSource> audioSource;
  bool isShowProgress = false;

 private:
  Timer request;  // the spoken request to wait
};

// The progress panel of the English sub-app, where the caller decides whether the ship is shown. If `reload`
// is true, the bar keeps its position.
class EnglishProgressUI : public ProgressUI {
 public:
  using ProgressUI::ShowPanel;
  void ShowPanel(std::string title, std::string msg, bool isloading, bool showShip, bool reload);
};

// The progress panel of the pinyin sub-app, which has no ship, no spoken prompt and no number of bytes. On
// some devices it has no cancel button either.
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
