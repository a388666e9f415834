#pragma once
// The home of English: a page for each lesson, who is learning, and the ways to everything else. It keeps the
// lessons in their order.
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

  Task IEGuideMaskClick();  // the hint at the free class, which the home does not begin by itself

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
  bool CheckPermissions(int levelId);  // says why not
  void Open(ActivityOpener* activity, int levelId);
  void OpenAfterCourse(ActivityOpener* activity, int levelId, EnglishStudyType type);
  void Dispatch(const std::string& type);
  Task ShowGuideMaskClick();  // follows a partner's deep link
  // See EnglishGuides.cpp.
  void BeginGuides();
  Task ShowGuideFirst();
  Task ShowGuideTwo();
  void HideGuide();
  Task ShowHomeDrt();  // once a day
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

  std::vector<Ref<EnglishLessonItemView>> itemViews;  // only the shown one and its neighbours exist
  LessonMarker marker;
  int pageIndex = 0;
  bool ShowFreeClassIng = false;
  bool isAnswering = false;  // a button's click is sounding; its effect follows
  Subscription counted;
  Timer CheckSrcoll;  // lets the pages be turned again, whatever becomes of a guide
};

}  // namespace sprout
