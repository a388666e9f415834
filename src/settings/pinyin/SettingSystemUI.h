#pragma once
// The panel with pinyin's switches, the bound phone number, the reset of the course, and buttons for storage
// and agreements. Each change is stored at once.
#include "engine/core/Object.h"

namespace sprout {

class Button;
class SettingChoice;
class Slider;
class Text;

class SettingSystemUI : public Component {
 public:
  // Shows the play time that the slider's position means. If `isOnChange`, it is also stored, because the
  // parent has moved the slider.
  void RestTimeSliderOnValueChange(bool isOnChange);
  // Called when the switch with this name is tapped; some ask for confirmation.
  void OnSlideValueChange(std::string type);
  void SlideValueChange(std::string type);  // changes the switch without asking
  void LevelLimitValueChange(bool value);
  void Alert4GValueChange(bool value);
  void BgDownloadValueChange(bool value);
  void PlayBgAudioValueChange(bool value);
  void OnClickSpeakMode(int speakMode);  // how the letter o is read: 0 means "o", 1 means "wo"
  void OnLevelSkip(int state);           // with `state` 1, lessons can be opened in any order

  void RefreshMobile();
  void ShowBindMobile() { onShowMobile({}); }
  void onShowMobile(Action action);  // opens the phone dialog; `action` runs after a number was bound
  static std::string phoneNumberSwitch(const std::string& sourceNum);

  void OnClickReset();
  void OnClickCancel() { resetStudyProgress->SetActive(false); }
  void OnClickSure();

  void OnShowCache();
  void OnShowProtocol();
  void OnSdkOrPersonInfo(std::string value);
  void onRefreshMainUI();  // updates the fish tank on the home
  void Start() override;

 private:
  DESCRIBED;
  void ShowSwitches();
  void CheckResetCount();
  void SetRestCount(int count);

  Ref<Slider> restTimeLimitSlider;
  Ref<Object> image_30, image_60, image_90, image_120;  // marks on the slider's track, visible up to the knob
  Ref<SettingChoice> speakMode, levelSkip;
  Ref<Object> btnMobile, resetStudyProgress;
  Ref<Text> textMobile, resetCountText;
  Ref<Button> resetBtn;
  bool isPad = false;
};

}  // namespace sprout
