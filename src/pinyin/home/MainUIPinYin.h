#pragma once
// The pinyin home, which lies over the map. It shows the learner's progress and coins, and has the buttons
// for everything besides the lessons.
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
  void RefreshSpellEntry();  // shows the spelling activity's button from lesson 5 on
  void ShowLoginType();
  void ShowFishTank();  // shows the fish tank's button, unless the parents have hidden it
  void showGoldCoin();  // counts up the coins of a lesson that has just ended
  void TweenOncomplete(std::string param);
  void StopMainBgAudio(bool isStop);
  void WebServiceCloseCallback() { StopMainBgAudio(false); }
  void ShowSettingUI(bool isCup);
  void ShowGrade(bool isComplete);  // asks for a rating in the store, after a short delay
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
  void BeginDay();  // on the first visit of a day, reports the learner and checks for an update
  void Greet();
  void playAudioEffect(std::string_view name);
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
  bool isShow = true;   // whether the map's menu is open
  float menuPlace = 0;  // the position of the open menu
  std::string guideUrl;
  Subscription bound, counted;
  Timer training;  // opens the syllable training when its button's sound has ended
};

}  // namespace sprout
