#pragma once
// The panel with the learning settings on the parents' page. Every change is stored at once, and the rows
// then show the new values. A scene has rows only for the settings that its sub-app offers; see
// SubAppProfile.h.
#include "accounts/SubAppProfile.h"
#include "engine/text/Text.h"
#include "engine/ui/Slider.h"
#include "settings/rows/SettingRows.h"

namespace sprout {

class LearningSettingCtrl : public Component {
 public:
  LearningSettingCtrl() : LearningSettingCtrl(AppType::Chinese) {}
  void Init();  // called each time that parents open the panel from the menu

  void OnLearningTimeChanged();
  void OnLevelLimitBtn(int btnIndex);
  void OnPassTeachingBtn(int btn);
  void OnLanguageBtn(std::string btn);  // `btn` is the new language, "chinese" or "english"
  void OnLimitBtn() { Flip(options.levelLimit); }
  void OnExamNeedVerifyIndex() { Flip(options.examNeedVerify); }
  void OnLearnInOrderIndex() { Flip(options.learnInOrder); }
  void OnFreeModeBtn() { Flip(options.freeMode); }
  void OnBgAudioBtn() { Flip(options.music); }
  void OnEffectAudioBtn() { Flip(options.effects); }
  void OnDLAutoBtn() { Flip(RefusesMobileData); }
  void OnDLCheckBtn() { Flip(ParentCheck); }
  void OnClickFishTankShow() { Flip(FishTankOption); }

  void OnClickSkip();
  void OnResetBtn();
  void OnCacheSetting();
  void OnProtocolCenter();
  void OnUserInfoBtn();  // opens the web page of the customer service
  void Start() override;

 protected:
  DESCRIBED;
  explicit LearningSettingCtrl(AppType app) : options(ProfileOf(app).options) {}
  virtual void ResetProgress();

 private:
  void Show();
  void Flip(const LearningOption& option);
  void SetPartentCheck(int needCheck);  // if `needCheck` is 1, parents can't change the switch "ask an adult"
  void SetPassBtnSize();

  const LearningOptions& options;
  Ref<Slider> timeslider;
  Ref<SettingChoice> levelLimit, passTeaching, language;
  Ref<SettingSwitch> levelslider, examNeedVerify, learnInOrder, freemodeslider, bgAudioBtn, effectAudioBtn,
      download4Gslider, parentslider, fishTankShowSlider;
  Ref<Text> skipCount;
};

}  // namespace sprout
