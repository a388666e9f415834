#pragma once
// The pinyin home over the map: how far the learner is, the coins, and the ways to everything beside the
// lessons.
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
  void RefreshSpellEntry();  // spelling is offered from lesson 5 on
  void ShowLoginType();
  void ShowFishTank();  // unless the parents have hidden it
  void showGoldCoin();  // pays out the coins of a lesson that has just ended
  void TweenOncomplete(std::string param);
  void StopMainBgAudio(bool isStop);
  void WebServiceCloseCallback() { StopMainBgAudio(false); }
  void ShowSettingUI(bool isCup);
  void ShowGrade(bool isComplete);  // asks for a rating, a moment later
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
  void BeginDay();  // counts the learner and looks for an update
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
  int unpaid = 0;       // coins that are the learner's already, and that the counter has yet to show
  bool isShow = true;   // the map's menu
  float menuPlace = 0;  // where that is shown
  std::string guideUrl;
  Subscription bound, counted;
  Timer training;  // opens it once the button's sound is over
};

}  // namespace sprout
