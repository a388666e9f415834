#pragma once
// The app centre's home: a row of islands, one for each sub-app. The mascot walks to the current page and
// says its name. Every button calls OnClickBtn with its tag. Each edition has its own subclass; most
// differences are in its HomeEdition.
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
  void OnClickBottonBtn(int page);  // a tap on a page's name below the islands
  const HomeEdition& Edition() const { return edition; }
  void ClickBinding();  // a tap on the learner's picture
  void Enter(AppType app);
  virtual void GoKdvRefresh();
  virtual void GoKdvSpecial();

  void Awake() override;
  void OnEnable() override;
  void Start() override;
  void Update() override;

 protected:
  explicit HomeScreen(const HomeEdition& edition) : edition(edition) {}
  virtual void OnClick(const std::string& tag);  // runs a button's action after its click sound
  virtual void ReportStart();
  // True if this sub-app has to be opened from another application, as one channel's store demands.
  bool LeadsElsewhere(AppType app) const;
  void SpellGoOtherApp();
  void GoChineseApp() const;  // opens the literacy application's page in the store
  virtual void onStart();     // plays the mascot's first walk, the greeting and the guide
  void InitUserInfo();
  // Creates a dialog over the home, scaled by `padScale` on pads. Null if the template is missing.
  Object* CreateDialog(std::string_view path, float padScale);
  // Opens a dialog that binds a phone number to the guest's account.
  void OpenBinding(std::string_view path, Action bindingSuccess, Action actionBack = {});

  const HomeEdition& edition;
  std::string fromApp, UmConfigTag;
  int pageIndex = 0, pages = 0;
  bool isShowFinger = false;  // set once the home has opened; until then no hint is shown

  Ref<Object> textLoginStatus, headBottom, imgHeadCrown;
  Ref<Object> mask;
  Ref<PageScrollView> scrollView;
  Ref<Armature> zefAnim, finger;
  std::vector<Ref<Armature>> isLandAnims;
  Ref<Object> toLeft, toRight, progressPoint;
  Ref<Object> names;
  std::vector<Ref<Text>> texts;
  std::vector<Ref<Object>> bottomBtns;
  std::vector<std::string> voices;  // voices that name the pages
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
  // The mascot walks in; `stops` is how often its stop animation plays.
  Task ComeIn(float from, float seconds, int stops);
  Task StartMove();
  Task PlayZef(int page);    // the mascot walks out on one side and in on the other, to another page
  Task Settle();             // plays the greeting of the current island
  void Invite(float waits);  // shows the pointing finger and plays a greeting after `waits` seconds
  void EndInvitation();
  void EndGuide();
  Task PlayFingerAndAudio(float waits);

  bool isClick = false, isScrolling = false;
  float timer = 0;  // seconds since the last action
  TaskHandle invitation;
};

// The home of the edition with literacy's four pages.
struct MainNewSceneController : HomeScreen {
  MainNewSceneController() : HomeScreen(LiteracyHome) {}
};

}  // namespace sprout
