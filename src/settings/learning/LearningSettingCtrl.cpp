/*
 * Connects the controls of the learning settings page to the options of one sub-app. The handlers
 * of the choices and switches write to the option's key and then call Show, which reads the values
 * back, so the controls show what is stored. Pages differ in which controls they have, so Show
 * skips the rows that are null. The derived types select the table of their sub-app, and some
 * replace ResetProgress, which runs after the user has confirmed the reset.
 */
#include "settings/learning/LearningSettingCtrl.h"

#include "accounts/centre/CommonMergeManager.h"
#include "engine/core/Bus.h"
#include "knowledge/player/MainProcess.h"
#include "math/progress/MathStudyProgressService.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/stores/StudyProgressService.h"
#include "settings/page/Dialogs.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {

void LearningSettingCtrl::Start() {
  if (skipCount)
    skipCount->text = fmt::format("{}个", ChineseSkipService::getInstance().GetListForInt().size());
  SetPassBtnSize();
  Show();
}

void LearningSettingCtrl::Init() {
  if (!options.storesAtOpening) return;
  // The order matters: SetCheckInfo may change the parent check that Show displays, and Show
  // places the slider that OnLearningTimeChanged reads. That last call also announces the time
  // limit, even if nobody has moved the slider.
  options.SetCheckInfo();
  Show();
  OnLearningTimeChanged();
}

void LearningSettingCtrl::Show() {
  // If the stored minutes have no position on the slider, it stays where it is.
  if (auto position = PlayMinutes::PositionOf(options.timeLimit.Get())) timeslider->value = float(*position);
  const std::pair<SettingChoice*, const LearningOption&> choices[] = {
      {levelLimit, options.levelLimit}, {passTeaching, options.passTeaching}, {language, options.language}};
  for (auto& [row, option] : choices)
    if (row) row->Show(option.Get());
  // The level limit is listed here and among the choices above, because a page can offer it as a
  // switch or as a row of several limits.
  const std::pair<SettingSwitch*, const LearningOption&> switches[] = {
      {levelslider, options.levelLimit},     {examNeedVerify, options.examNeedVerify},
      {learnInOrder, options.learnInOrder},  {freemodeslider, options.freeMode},
      {bgAudioBtn, options.music},           {effectAudioBtn, options.effects},
      {download4Gslider, RefusesMobileData}, {parentslider, ParentCheck},
      {fishTankShowSlider, FishTankOption}};
  for (auto& [row, option] : switches)
    if (row) row->Show(option.IsOn());
  SetPartentCheck(RefusesMobileData.Get());
}

void LearningSettingCtrl::SetPartentCheck(int needCheck) {
  // While mobile data is refused (value 1), the switch for the parent check can't be used.
  if (parentslider) parentslider->SetBlocked(needCheck == 1);
}

void LearningSettingCtrl::SetPassBtnSize() {
  // The shorter captions are set only on an iPad and only for tables with `shortNever`. A page
  // with such a table must have the `passTeaching` row, because it is used without a check.
  if (!options.shortNever || !ApplicationUtil::IsIpad()) return;
  passTeaching->SetCaption(0, "仅首次不能");
  passTeaching->SetCaption(1, options.shortNever);
}

// ---- Changing the learning settings ----

void LearningSettingCtrl::Flip(const LearningOption& option) {
  // Flip can leave an unusual value unchanged, so the switches are read again instead of just
  // being turned over.
  option.Flip();
  Show();
}

void LearningSettingCtrl::OnLearningTimeChanged() {
  const auto minutes = PlayMinutes::AtPosition(timeslider->value);
  if (!minutes) return;
  // Stored before the message is sent, so that receivers already read the new limit.
  options.timeLimit.key.Set(*minutes);
  Bus::Send(options.timeChanged);
}

void LearningSettingCtrl::OnLevelLimitBtn(int btnIndex) {
  // The row has the choices 0 to 2; an index such as 3 changes nothing.
  if (btnIndex < 0 || btnIndex > 2) return;
  options.levelLimit.key.Set(btnIndex);
  Show();
}

void LearningSettingCtrl::OnPassTeachingBtn(int btn) {
  // Tapping the choice that is already set ends here, so `passChosen` is set only when the value
  // really changes.
  if (btn < 0 || btn > 2 || btn == options.passTeaching.Get()) return;
  options.passTeaching.key.Set(btn);
  options.passChosen.Set(1);
  Show();
}

void LearningSettingCtrl::OnLanguageBtn(std::string btn) {
  // Other names are ignored, so the key receives only 0 for Chinese or 1 for English.
  if (btn != "chinese" && btn != "english") return;
  options.language.key.Set(btn == "english" ? 1 : 0);
  Show();
}

// ---- Buttons that open other screens ----

void LearningSettingCtrl::OnClickSkip() {
  // Set before the scene is loaded, so that it is already known that the settings opened it.
  ApplicationUtil::skipSceneType = SkipSceneType::Settings;
  PackageSceneHelper::LoadChineseSkipScene();
}

void LearningSettingCtrl::OnCacheSetting() { ParentsDialogs::Open(options.storage); }
void LearningSettingCtrl::OnProtocolCenter() { ParentsDialogs::OpenPrivacyCentre(options.privacyCentre); }
void LearningSettingCtrl::OnUserInfoBtn() { CommonMergeManager::ShowWebService(); }

void LearningSettingCtrl::OnResetBtn() {
  // The page may be closed before the user answers. The reference is then empty, and nothing is
  // reset.
  const auto reset = [self = Ref(this)] {
    if (self) self->ResetProgress();
  };
  GameManager::Instance().ShowConfirmBox("重置课程后会删除所有学习进度，是否继续？", reset, {},
                                         TextAnchor::MiddleCenter, "重置", "取消");
}

void LearningSettingCtrl::ResetProgress() {
  // The callback holds the label and not the page, so it doesn't depend on the page when the
  // answer comes. The label is checked because it may be missing.
  StudyProgressService::getInstance().ResetProgress([skipCount = skipCount](bool) {
    if (skipCount) skipCount->text = "0个";
  });
}

struct MathLearningSettingCtrl : LearningSettingCtrl {
  MathLearningSettingCtrl() : LearningSettingCtrl(AppType::Math) {}
  // OnResetBtn reaches this through the virtual call, so the confirmation is the same as in the
  // literacy sub-app.
  void ResetProgress() override { MathStudyProgressService::getInstance().ResetProgress(); }
};

// The learning settings of the English sub-app. They lack the button that resets the course.
struct EnglishLearningSetting : LearningSettingCtrl {
  EnglishLearningSetting() : LearningSettingCtrl(AppType::English) {}
  // In the English sub-app, parents can only turn the limit of levels per day on or off. In the literacy and
  // mathematics sub-apps, they choose between several limits.
  void OnLevelLimitBtn() { OnLimitBtn(); }
};

struct KnowLearningSetting : LearningSettingCtrl {
  KnowLearningSetting() : LearningSettingCtrl(AppType::Knowledge) {}
  void ResetProgress() override {
    ShowLoading("正在重置课程");
    // The task is global and its callback captures nothing of the page, so it can finish after the
    // page has closed.
    StartGlobalTask(PicbookV2::MainProcess::CleanProgress([](bool isCleared) {
      HideLoading();
      ShowMsg(isCleared ? "重置课程成功" : "重置课程失败");
    }));
  }
};

// `levelslider` and `bgAudioBtn` are each described under two names, so either name leads to the
// same field.
DESCRIBE(LearningSettingCtrl, Field(timeslider), Field(levelLimit), Field(passTeaching), Field(language),
         Field(levelslider), Field(levelslider, levelLimitSlider), Field(examNeedVerify), Field(learnInOrder),
         Field(freemodeslider), Field(bgAudioBtn), Field(bgAudioBtn, BMGSlider), Field(effectAudioBtn),
         Field(download4Gslider), Field(parentslider), Field(fishTankShowSlider), Field(skipCount),
         Method(Init), Method(OnLearningTimeChanged), Method(OnLevelLimitBtn), Method(OnPassTeachingBtn),
         Method(OnLanguageBtn), Method(OnLimitBtn), Method(OnExamNeedVerifyIndex),
         Method(OnLearnInOrderIndex), Method(OnFreeModeBtn), Method(OnBgAudioBtn), Method(OnEffectAudioBtn),
         Method(OnDLAutoBtn), Method(OnDLCheckBtn), Method(OnClickFishTankShow), Method(OnClickSkip),
         Method(OnResetBtn), Method(OnCacheSetting), Method(OnProtocolCenter), Method(OnUserInfoBtn));
DESCRIBE(MathLearningSettingCtrl, Base(LearningSettingCtrl));
// Describes OnLevelLimitBtn again, so that in this sub-app the name stands for the version without
// an index, which flips the limit.
DESCRIBE(EnglishLearningSetting, Base(LearningSettingCtrl), Method(OnLevelLimitBtn));
DESCRIBE(KnowLearningSetting, Base(LearningSettingCtrl));

}  // namespace sprout
