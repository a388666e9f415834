#pragma once
// The switches of pinyin, the bound phone, the reset of the course, and the ways to storage and agreements.
// Each switch is stored as it changes.
#include "engine/core/Object.h"

namespace sprout {

class Button;
class SettingChoice;
class Slider;
class Text;

class SettingSystemUI : public Component {
 public:
  void RestTimeSliderOnValueChange(bool isOnChange);  // else the slider is only being shown
  void OnSlideValueChange(std::string type);          // the switch of that name was tapped; some ask first
  void SlideValueChange(std::string type);            // flips it
  void LevelLimitValueChange(bool value);
  void Alert4GValueChange(bool value);
  void BgDownloadValueChange(bool value);
  void PlayBgAudioValueChange(bool value);
  void OnClickSpeakMode(int speakMode);  // the letter o is read "o" (0) or "wo" (1)
  void OnLevelSkip(int state);           // 1: lessons open in any order

  void RefreshMobile();
  void ShowBindMobile() { onShowMobile({}); }
  void onShowMobile(Action action);  // which follows a binding
  static std::string phoneNumberSwitch(const std::string& sourceNum);

  void OnClickReset();
  void OnClickCancel() { resetStudyProgress->SetActive(false); }
  void OnClickSure();

  void OnShowCache();
  void OnShowProtocol();
  void OnSdkOrPersonInfo(std::string value);
  void onRefreshMainUI();  // the fish tank on the home
  void Start() override;

 private:
  DESCRIBED;
  void ShowSwitches();
  void CheckResetCount();
  void SetRestCount(int count);

  Ref<Slider> restTimeLimitSlider;
  Ref<Object> image_30, image_60, image_90, image_120;  // marks on its track, as far as the knob
  Ref<SettingChoice> speakMode, levelSkip;
  Ref<Object> btnMobile, resetStudyProgress;
  Ref<Text> textMobile, resetCountText;
  Ref<Button> resetBtn;
  bool isPad = false;
};

}  // namespace sprout
