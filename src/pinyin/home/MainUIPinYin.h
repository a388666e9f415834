#pragma once
// The pinyin home screen, which lies over the map of the lessons. It shows the learner's progress and coins,
// and has the buttons for everything except the lessons.
#include <string>

#include "engine/core/Bus.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

class MainUIPinYin : public Component {
 public:
  void UpdateUserInfo();
  void RefreshSpellEntry();  // shows the button of the spelling game, but only from lesson 5 on
  void ShowLoginType();
  void ShowFishTank();  // shows the fish tank's button, unless the parents have hidden it
  // Shows how the coins of the lesson that has just ended are added to the learner's coins.
  void showGoldCoin();
  void TweenOncomplete(std::string param);
  void StopMainBgAudio(bool isStop);
  void WebServiceCloseCallback() { StopMainBgAudio(false); }
  void ShowSettingUI(bool isCup);
  void ShowGrade(bool isComplete);  // asks a parent to rate the application in the store, after a short delay
  void CheckVersion();

  void OnClickWrite();
  void OnClickRead();
  void OnClickSpell();
  void OnClickExam();
  void OnClickDictionary();
  void OnClickTrain();
  void OnClickActivity();
  void OnClickActivityNew();
  void OnClickBtnMore();
  void OnClickFreeLesson();
  void OnClickParentGuide();
  void onClickSetting(bool playAudio);
  void onClickCup(bool isCup);
  void OnClickMap();
  void OnBackClick();
  void ClickFishTank();
  void OnClickTest();
  void bindMobile();

  void Awake() override;
  void Start() override;

  Ref<Object> btnFreeLesson;

 private:
  DESCRIBED;
  void CloseGaps();
  void UpdateStudyProgress();
  void hideImageUser();
  // On the first visit of a day, tells the server that the learner is active, and checks for an update.
  void BeginDay();
  void Greet();
  void playAudioEffect(const std::string& name);
  void BindSuccessCallBack();
  void ShowGold();
  Task PayOut();
  Task ShowGoldCoinText(float delay, bool show);

  Ref<AudioSource> audioSourceEffect;
  Ref<Object> btnTrain, btnSpell, btnLogin, btnActivityNew, btnActivityAnim, rectTopButton;
  Ref<Object> loginType, categoryMenuObj, goldCoinObject, goldCoin;
  Ref<Text> txtLesson, goldCountText, goldCoinNumImage;
  Ref<Image> imgSkilled, imgUserPortrait;
  Ref<Object> imageGraphic;
  Ref<Armature> fishTankArmature;
  bool isPad = false;

  Ref<Object> popups;
  int studyLevel = 1;
  int unpaid = 0;       // coins that the learner already owns but the counter doesn't show yet
  bool isShow = true;   // true if the map's menu is open
  float menuPlace = 0;  // the position of the menu when it is open
  std::string guideUrl;
  Subscription bound, counted;
  Timer training;  // waits until the sound of the button has ended, then opens the syllable training
};

}  // namespace sprout
