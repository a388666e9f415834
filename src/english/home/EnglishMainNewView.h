#pragma once
// The home screen of the English sub-app. It has a page for each lesson, shows the learner's name and coins,
// and has buttons for everything else. Lessons can only be opened in their order.
#include "engine/core/Bus.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/ScrollView.h"
#include "english/home/EnglishLessonItemView.h"
#include "english/home/EnglishMainNewBgController.h"
#include "english/home/LessonMarker.h"
#include "english/lists/EnglishPages.h"
#include "navigation/packages/ActivityOpener.h"

namespace sprout {

class EnglishMainNewView : public Component {
 public:
  void onClickLession(int lessionId);
  void onClickDraw(int lessionId) { OpenAfterCourse(drawController, lessionId, EnglishStudyType::Book); }
  void onClickTest(int lessionId) {
    OpenAfterCourse(testController, lessionId, EnglishStudyType::Assessment);
  }
  void onClickFun(int lessionId) {
    OpenAfterCourse(zazariZuviController, lessionId, EnglishStudyType::Spell);
  }
  void onClickBtnToScene(std::string type);
  void ClickBinding();
  void EnglishMainBack();
  void CloseGuideVideo();

  // Points at the button that opens the choice of sub-apps. This hint can only be started from the
  // developers' menu.
  Task IEGuideMaskClick();

  void Awake() override;
  void OnEnable() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  void OnOpenShowCanvas();
  void ShowCoins();
  void SetLessonProgress();
  void InitUserInfo();
  Task DownLoadImgUserHead(std::string url);
  void ShowPage(int page);
  void AddCard(int page);
  // Returns whether the lesson may be opened; if it is locked, shows a message.
  bool CheckPermissions(int levelId);
  void Open(ActivityOpener* activity, int levelId);
  void OpenAfterCourse(ActivityOpener* activity, int levelId, EnglishStudyType type);
  void Dispatch(const std::string& type);
  Task ShowGuideMaskClick();  // opens the first lesson if a deep link asks for it
  // Functions that show the tutorials of the English home screen. They are defined in EnglishGuides.cpp.
  void BeginGuides();
  Task ShowGuideFirst();
  Task ShowGuideTwo();
  void EndGuide();  // ends the second tutorial
  void HideGuide();
  Task ShowHomeDrt();  // shows the mascot on the English home screen, once a day
  Task CloseTap();
  Task Say(std::string voice);
  ScrollView& Scrolling() const { return *scrollView->object->Get<ScrollView>(); }

  Ref<EnglishPageScrollView> scrollView;
  Ref<EnglishMainNewBgController> bgController;
  Ref<ActivityOpener> lessonController, zazariZuviController, drawController, testController;
  Ref<AudioSource> audioDub, audioBGM;
  Ref<Armature> drt, drtHome;
  Ref<Text> TextName, TextCoin;
  Ref<Object> content, tap, textLoginStatus, headBottom, imgHeadCrown, btnFree, btnActivity, btnActivityAnim,
      CanvasBack, CanvasTop, CommonStartViedo;

  // The cards of the lessons. Only those of the current page and the pages beside it exist; the others are
  // null.
  std::vector<Ref<EnglishLessonItemView>> itemViews;
  LessonMarker marker;
  int pageIndex = 0;
  bool ShowFreeClassIng = false;
  // True after a tap on a button, while the button's sound is playing; its screen opens afterwards.
  bool isClickSounding = false;
  Subscription counted;
  TaskHandle guide;   // the second tutorial
  Timer CheckSrcoll;  // allows turning pages again after a few seconds, in case a tutorial was interrupted
};

}  // namespace sprout
