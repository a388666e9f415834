#pragma once
// Shows how far a download has come: a ship sails along a bar. While something is unpacked, a mark turns
// instead. Its cancel button asks the running queue to stop.
#include <cstdint>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

class ProgressUI : public Component {
 public:
  // The ship and the waiting voice come only when the panel opens, not with the next file of the same queue.
  void ShowPanel(std::string title, std::string msg, bool isloading);
  void UpdateProgress(float progress);                                               // 0 to 1
  void UpdateProgress(float progress, int64_t downloadLength, int64_t totalLength);  // with bytes
  void CloseProgress();
  void ClickBtnCancel();
  bool IsShowProgress() const { return isShowProgress; }
  void PlayAudio(AudioSource* source, std::string audioPath, Action callback = {});

 protected:
  DESCRIBED;
  virtual std::string_view StopEvent() const;      // on the message bus
  virtual bool KeepsBar() const { return false; }  // when the next file begins
  void SetTexts(std::string title, std::string msg, bool isloading);
  void Embark(bool showShip);  // whether it sails along, and says so
  void ResetBar();

  Ref<Text> textTitle, textMsg, textProgress;
  Ref<Object> goProgressBarBg, goLoading, Ship;
  Ref<Image> imgProgressBar;
  Ref<AudioSource> audioSource;
  bool isShowProgress = false;
};

// For callers who decide themselves whether the ship comes; with `reload`, the bar stays as it is.
class EnglishProgressUI : public ProgressUI {
 public:
  using ProgressUI::ShowPanel;
  void ShowPanel(std::string title, std::string msg, bool isloading, bool showShip, bool reload);
};

// Without ship, voice and bytes. Some devices don't want the cancel button.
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
