#pragma once
// The app centre: a row of pages, each with an animated island that stands for a sub-app. Every button calls
// OnClickBtn with a text that names its action. Each version of the application has its own subclass;
// HomeEdition.h says how they differ.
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
  void OnClickBottonBtn(int page);  // called when the child taps the name of a page
  const HomeEdition& Edition() const { return edition; }
  void ClickBinding();  // called when the learner's profile picture is tapped
  void Enter(AppType app);
  void AddIsland(const SubApp& app);  // adds the page of a sub-app that the scene file does not contain
  virtual void GoKdvRefresh();
  virtual void GoKdvSpecial();

  void Awake() override;
  void OnEnable() override;
  void Start() override;
  void Update() override;

 protected:
  explicit HomeScreen(const HomeEdition& edition) : edition(edition) {}
  virtual void OnClick(const std::string& tag);  // runs a button's action, after the sound of the click
  virtual void ReportStart();
  // Whether the sub-app can only be opened from another application. One app store demands this.
  bool LeadsElsewhere(AppType app) const;
  void SpellGoOtherApp();
  void GoChineseApp() const;  // opens the page of the literacy edition in the app store
  // The mascot walks in for the first time, greets the child and shows the tutorial.
  virtual void onStart();
  void InitUserInfo();
  // Lets the mascot come in again if a scene that opened over the app centre has stopped it on its way.
  void ResumeWalk();
  // Opens a dialog over the app centre. On tablets it is scaled by `padScale`. Returns null if the template
  // `path` is missing.
  Object* CreateDialog(std::string_view path, float padScale);
  // Opens the dialog with the template `path`, which binds a phone number to a guest's account.
  void OpenBinding(std::string_view path, Action bindingSuccess, Action actionBack = {});

  const HomeEdition& edition;
  std::string fromApp, UmConfigTag;
  int pageIndex = 0, pages = 0;
  // whether the pointing finger may appear; true as soon as the app centre has opened
  bool isShowFinger = false;

  Ref<Object> textLoginStatus, headBottom, imgHeadCrown;
  Ref<Object> mask;
  Ref<PageScrollView> scrollView;
  Ref<Armature> zefAnim, finger;
  std::vector<Ref<Armature>> isLandAnims;
  Ref<Object> toLeft, toRight, progressPoint;
  Ref<Object> names;
  std::vector<Ref<Text>> texts;
  std::vector<Ref<Object>> bottomBtns;
  std::vector<std::string> voices;  // recordings of the names of the pages
  Ref<AudioSource> audioDub, audioDubZef;
  Ref<Object> btnActivity, btnActivityAnim;

 private:
  DESCRIBED;
  void FindPages();
  void TurnPage(int by);
  void OnPageChanged(int page);
  void SetProgress();
  void ShowArrows();
  void PlaceIslands();
  // The mascot walks from the x position `from` to its place and comes to a halt. `stops` is how many times
  // the halting animation plays; 0 repeats it without end.
  Task ComeIn(float from, float seconds, int stops);
  Task StartMove();
  // The mascot walks off the screen on one side and comes back on the other, to the page `page`.
  Task PlayZef(int page);
  Task Settle();  // plays the animation with which the island on the current page greets the child
  // After `waits` seconds, a finger points at the island and a voice invites the child to tap it.
  void Invite(float waits);
  void EndInvitation();
  void EndGuide();
  Task PlayFingerAndAudio(float waits);

  bool isClick = false, isScrolling = false;
  float timer = 0;  // seconds since the child last did something, or since the last hint
  TaskHandle invitation;
};

// The app centre of the edition built around the literacy sub-app. It has four pages, each for one sub-app.
struct MainNewSceneController : HomeScreen {
  MainNewSceneController() : HomeScreen(LiteracyHome) {}
};

}  // namespace sprout
