#pragma once
// The panel with the settings of the pinyin sub-app. It has switches, the bound phone number, and buttons for
// resetting the course, freeing storage and reading the agreements. Every change is stored at once.
#include "engine/core/Object.h"

namespace sprout {

class Button;
class SettingChoice;
class Slider;
class Text;

class SettingSystemUI : public Component {
 public:
  // Shows the play time for the slider's position. If `isOnChange` is true, a parent has moved the slider,
  // and the play time is also stored.
  void RestTimeSliderOnValueChange(bool isOnChange);
  // Called when the switch with the name `type` is tapped. Some switches ask for confirmation before they
  // change.
  void OnSlideValueChange(std::string type);
  // Changes the switch with the name `type` without asking for confirmation.
  void SlideValueChange(std::string type);
  void LevelLimitValueChange(bool value);
  void Alert4GValueChange(bool value);
  void BgDownloadValueChange(bool value);
  void PlayBgAudioValueChange(bool value);
  void OnClickSpeakMode(int speakMode);  // sets how the letter o is pronounced: 0 means "o", 1 means "wo"
  void OnLevelSkip(int state);           // if `state` is 1, children can open the lessons in any order

  void RefreshMobile();
  void ShowBindMobile() { onShowMobile({}); }
  // Opens the dialog for binding a phone number. `action` runs when a number was bound.
  void onShowMobile(Action action);
  static std::string phoneNumberSwitch(const std::string& sourceNum);

  void OnClickReset();
  void OnClickCancel() { resetStudyProgress->SetActive(false); }
  void OnClickSure();

  void OnShowCache();
  void OnShowProtocol();
  void OnSdkOrPersonInfo(std::string value);
  void onRefreshMainUI();  // shows or hides the fish tank on the pinyin home screen, as its setting says
  void Start() override;

 private:
  DESCRIBED;
  void ShowSwitches();
  void CheckResetCount();
  void SetRestCount(int count);

  Ref<Slider> restTimeLimitSlider;
  // Marks on the slider's track; only those up to the knob are visible.
  Ref<Object> image_30, image_60, image_90, image_120;
  Ref<SettingChoice> speakMode, levelSkip;
  Ref<Object> btnMobile, resetStudyProgress;
  Ref<Text> textMobile, resetCountText;
  Ref<Button> resetBtn;
  bool isPad = false;
};

}  // namespace sprout
