#pragma once
// The app centre's home: a row of islands, one for each application. The mascot walks to the present page and
// names it; every button calls OnClickBtn with its tag. Each edition of the scene carries a component of its
// own, which differs by its HomeEdition and in few steps.
#include "engine/core/Task.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "platform/SubApp.h"
#include "startup/home/HomeEdition.h"
#include "ui/lists/PageScrollView.h"

namespace sprout {

class HomeScreen : public Component {
 public:
  void OnClickBtn(std::string tag);
  void OnClickBottonBtn(int page);  // a name below the islands
  const HomeEdition& Edition() const { return edition; }
  void ClickBinding();  // the learner's picture
  void Enter(AppType app);
  virtual void GoKdvRefresh();
  virtual void GoKdvSpecial();

  void Awake() override;
  void OnEnable() override;
  void Start() override;
  void Update() override;

 protected:
  explicit HomeScreen(const HomeEdition& edition) : edition(edition) {}
  virtual void OnClick(const std::string& tag);  // once the click was heard
  virtual void ReportStart();
  // On one channel the applications of other stores are opened there, not here.
  bool LeadsElsewhere(AppType app) const;
  void SpellGoOtherApp();
  void GoChineseApp() const;  // its page in the store
  virtual void onStart();     // the first walk, the greeting and the guide
  void InitUserInfo();
  // Over the home, smaller on pads; none when there is no such template.
  Object* CreateDialog(std::string_view path, float padScale);
  // Offers to put a phone number in the place of the guest.
  void OpenBinding(std::string_view path, Action bindingSuccess, Action actionBack = {});

  const HomeEdition& edition;
  std::string fromApp, UmConfigTag;
  int pageIndex = 0, pages = 0;
  bool isShowFinger = false;  // the first steps have run

  Ref<Object> textLoginStatus, headBottom, imgHeadCrown;
  Ref<Object> mask;
  Ref<PageScrollView> scrollView;
  Ref<Armature> zefAnim, finger;
  std::vector<Ref<Armature>> isLandAnims;
  Ref<Object> toLeft, toRight, progressPoint;
  Ref<Object> names;
  std::vector<Ref<Text>> texts;
  std::vector<Ref<Object>> bottomBtns;
  std::vector<std::string> voices;  // of the pages
  Ref<AudioSource> audioDub, audioDubZef;
  Ref<Object> btnActivity, btnActivityAnim;

 private:
  DESCRIBED;
  void FindPages();
  void AddIsland(const SubApp& app);
  void TurnPage(int by);
  void OnPageChanged(int page);
  void SetProgress();
  void ShowArrows();
  void PlaceIslands();
  Task ComeIn(float from, float seconds, int stops);  // the mascot, and how often it plays its stop
  Task StartMove();
  Task PlayZef(int page);    // it walks there: out at one side, in at the other
  Task Settle();             // the island greets
  void Invite(float waits);  // the finger and a greeting
  void EndInvitation();
  void EndGuide();
  Task PlayFingerAndAudio(float waits);

  bool isClick = false, isScrolling = false;
  float timer = 0;  // since somebody has done anything
  TaskHandle invitation;
};

// Literacy alone, with four pages.
struct MainNewSceneController : HomeScreen {
  MainNewSceneController() : HomeScreen(LiteracyHome) {}
};

}  // namespace sprout
