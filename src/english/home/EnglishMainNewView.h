#pragma once
// The home of the English sub-app. It has a page for each lesson, the learner's name and coins, and buttons
// for everything else. It only opens lessons in their order.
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

  Task IEGuideMaskClick();  // points at the free class; only the makers' menu starts this hint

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
  bool CheckPermissions(int levelId);  // shows a message if the lesson is locked
  void Open(ActivityOpener* activity, int levelId);
  void OpenAfterCourse(ActivityOpener* activity, int levelId, EnglishStudyType type);
  void Dispatch(const std::string& type);
  Task ShowGuideMaskClick();  // opens the lesson for which a partner's deep link asks
  // The guides, which are defined in EnglishGuides.cpp.
  void BeginGuides();
  Task ShowGuideFirst();
  Task ShowGuideTwo();
  void HideGuide();
  Task ShowHomeDrt();  // shows the mascot once a day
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

  // only the current page's card and its neighbours exist; the others are null
  std::vector<Ref<EnglishLessonItemView>> itemViews;
  LessonMarker marker;
  int pageIndex = 0;
  bool ShowFreeClassIng = false;
  bool isAnswering = false;  // a button was tapped; its sound is playing before its effect
  Subscription counted;
  Timer CheckSrcoll;  // lets the child turn pages again, even if the guide was interrupted
};

}  // namespace sprout
