/*
 * Shows the level map page by page and sends taps on the buttons to scenes and web pages. Awake
 * either starts a film, after which CloseBootstrapVideo completes the opening, or goes straight to
 * OnOpenShowCanvasTop, which loads the first page. Later page changes pass through
 * StartSelectLevelAndScene to the task SelectLevelAndScene, and isLoadLevelAndScene keeps a second
 * change from starting until the first has ended. UpdateBtnStatus has to follow each loaded page,
 * because it collects the mascot and the range of levels from which Update controls the arrows.
 */
#include "literacy/home/MainUi.h"

#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/Template.h"
#include "engine/skeleton/Armature.h"
#include "engine/ui/CanvasGroup.h"
#include "fish_tank/FishModule.h"
#include "lessons/LevelSceneHelper.h"
#include "literacy/LiteracyState.h"
#include "literacy/home/HomeDialogs.h"
#include "literacy/map/LevelRules.h"
#include "literacy/map/MLevelListUI.h"
#include "literacy/map/MapViews.h"
#include "literacy/map/StageSwitch.h"
#include "navigation/SceneButtons.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/LoadingCtrl.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/Delays.h"
#include "platform/PreferenceKeys.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "progress/stats/StatsService.h"
#include "progress/stores/LevelIdSyncManager.h"
#include "progress/stores/StudyProgressService.h"
#include "sharing/family/MoreAppDialog.h"
#include "ui/ActivityButton.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "video/overlays/GuideVideos.h"

namespace sprout {
namespace {

const std::string Templates = "Prefabs/Main1/";

// Asks the store anew on each call, whereas the member studyLevel keeps the value from the opening
// of the screen.
int StudyingLevel() { return StudyProgressService::getInstance().StudyingLevel(); }

// Whether nothing but music is heard. The mascot's idle remarks wait for this, so that they don't interrupt a
// tutorial or a message.
bool IsQuiet() {
  // Counts a looping source as music and ignores it. One playing source that doesn't loop is
  // enough to make the result false.
  return std::ranges::none_of(FindAll<AudioSource>(),
                              [](AudioSource* source) { return !source->loop && source->IsPlaying(); });
}

// The buttons of the literacy home screen, and the scene or web page that each of them opens.
using namespace PackageSceneHelper;
void Enter(std::string scene) { LoadScene(std::move(scene), true); }
// An entry without a function, such as typeTrainNew, relies on the default of SceneButton. The
// entry for the word card ignores its scene name, because its loader takes none.
constexpr SceneButton Buttons[] = {
    {MainUi::typeMoreApp, "AppRecommend", Enter},
    {MainUi::typeTrophy, "Trophy", Enter},
    {MainUi::typeAncient, "PlayerVideoScene", Enter},
    {MainUi::typeRadical, "ChineseRadical", Enter},
    {MainUi::typeDraw, "BookList", Enter},
    {MainUi::typeWordCard, "ChineseDictionaryScene", [](std::string) { LoadChineseDictionaryScene(); }},
    {MainUi::typeTrainNew, "ChineseTraining"},
    {MainUi::typeFree, "FreeClassScene", LoadSceneNew},
    {MainUi::typeActivity, "WelfareActivitiesScene", LoadGatedScene}};

void OpenTests() {
  // With up to 4 learned levels the single test opens directly. From the fifth on, the child gets
  // the list of tests.
  Enter(StudyProgressService::getInstance().GetListNoExamCount() > 4 ? "ExamListScene" : "ExamScene");
}
void ShowGuide() { HostDevice::TellAndroid("Fingerpost", {UserDefaultKey::GuideUrl.Get()}); }
// The buttons that need more than the name of a scene. The settings are handed to ShowParentalgate
// instead of being opened directly.
const std::map<std::string_view, void (*)()> Others{
    {MainUi::typeTrain, OpenTests},
    {MainUi::typeSetting, [] { GameManager::Instance().ShowParentalgate(LoadSettingScene); }},
    {MainUi::typeBack, [] { LeaveForCentre(AppType::Chinese); }},
    {MainUi::typeFingerpost, ShowGuide},
    {MainUi::typefishTank, FishModule::Open}};

// Looks in Others first and passes the remaining names to OpenScene with the table Buttons. A new
// button therefore needs an entry in just one of the two tables.
void Open(std::string_view tag) {
  if (auto other = Others.find(tag); other != Others.end()) return other->second();
  const bool wasNew = tag == MainUi::typeAncient || tag == MainUi::typeRadical || tag == MainUi::typeWordCard;
  // Has to happen before OpenScene, so that the change is stored before the home screen is left.
  if (wasNew) UserDefaultKey::IsShowBtnStar.Set(0);
  OpenScene(Buttons, tag);
}

}  // namespace

int MainUi::GetLevelPages(int indexId) const { return MapPages::OfLevel(indexId); }

// ---- Opening the literacy home screen ----

void MainUi::Awake() {
  LevelIdSyncManager::getInstance().ChineseSyncLevel();
  int learned = StudyProgressService::getInstance().GetListNoExamCount();
  if (learned > 0) UserDefaultKey::IsLevelFirstSkip.Set(1);

  // If the film is shown, the rest of the opening is left out here. CloseBootstrapVideo does it
  // later, so a step added below belongs there too.
  if (CommonStartViedo::ShowIfDue(CommonStartViedo, AppType::Chinese, learned == 0))
    return audioBg->SetEnabled(false);  // the music stays off until the film for new learners has ended
  CanvasTop->SetActive(true);
  OnOpenShowCanvasTop();
}

void MainUi::CloseBootstrapVideo() {
  if (CommonStartViedo) CommonStartViedo->SetActive(false);
  CanvasTop->SetActive(true);
  OnOpenShowCanvasTop();
}

void MainUi::OnOpenShowCanvasTop() {
  audioBg->SetEnabled(false);
  audioBg->SetEnabled(LevelSceneHelper::EnablePlayBgAudio());
  // Must be set before FirstLoadLevelAndScene, which chooses the page from it if no other level is
  // requested.
  studyLevel = StudyingLevel();
  FirstLoadLevelAndScene();
  ChineseStudyTimeService::getInstance().RestLastCompleteTime();
  if (UserDefaultKey::GuideUrl.Get().empty() && objFingerpost) objFingerpost->SetActive(false);
}

// Called when the home screen appears again after another scene has covered it. That scene has interrupted
// the home screen's animations, and possibly a change of the map's page, which is then repeated.
void MainUi::OnEnable() {
  ShowActivityButton(btnActivity, btnActivityAnim);
  // An interrupted PlayZefTimingAnimator doesn't reach the line that clears this flag. If it
  // stayed true, the mascot would make no further idle remarks.
  isPlayingZef = false;
  if (drawGuide) Destroy(drawGuide);
  // The flag is cleared before the call, because StartSelectLevelAndScene returns at once while it
  // is true. nextPage still holds the target of the interrupted change.
  if (std::exchange(isLoadLevelAndScene, false)) StartSelectLevelAndScene(nextPage);
}

void MainUi::Start() {
  MoreAppDialog::ShowIfOffered();
  ApplicationUtil::mainSceneType = MainSceneType::Map;
  textGold->text = std::to_string(Membership.Gold());
  StatsService::getInstance().ModuleClick(StatsService::Main);
  ShowGuideDraw();
}

// ---- Changing the map's page ----

void MainUi::FirstLoadLevelAndScene() {
  // A level in tempLevelId has priority over the level being studied. For example, with
  // tempLevelId 40 and studyLevel 7, the page of level 40 opens.
  int opened = ApplicationUtil::tempLevelId;
  pages = GetLevelPages(opened > 0 ? opened : studyLevel);
  LoadBtnSwitch(SwitcherOf(pages));
  LoadPage();
  // Comes after LoadPage, because it searches the new page for the list that knows the mascot.
  UpdateBtnStatus();
}

// Builds the page whose number is in `pages`, so that must be set first. Page 3 takes its
// background from SceneBg3, or from SceneBg3_pad on a pad.
void MainUi::LoadPage() {
  bool isPad = ApplicationUtil::IsDeviceForPad();
  Object* ground = Create(Templates + "SceneBg" + std::to_string(pages) + (isPad ? "_pad" : ""), Board());
  // The background becomes the first child, so that the levels are drawn over it.
  if (ground) ground->SetSiblingIndex(0);
  Object* levels = Create(Templates + (isPad ? "LevelItemObjPad" : "LevelItemObj"), Board());
  if (!levels) return;
  // Both variants get the same name, so that UnListLock finds the levels on phones and pads alike.
  levels->SetName("LevelItemObj");
  if (auto* backdrop = ground ? ground->Get<MapBackdrop>() : nullptr)
    backdrop->levels = levels->Child("levels");
}

std::string MainUi::SwitcherOf(int page) const {
  const int stage = MapPages::Stage(page);
  return Templates + (stage == 1 ? switchStagePage1 : stage == 2 ? switchStagePage2 : switchStagePage3);
}

void MainUi::LoadBtnSwitch(const std::string& path) {
  Object* stage = FindObject("CanvasStage");
  // Leaves an existing switcher alone. To replace it, the old one must be removed first, as
  // SelectLevelAndScene does.
  if (!stage || stage->ChildCount() > 0) return;
  if (Object* made = Create(path, stage)) made->SetName("switchStage");
}

void MainUi::StartSelectLevelAndScene(int pagesIndex) {
  if (isLoadLevelAndScene) return;
  // Forgets the requested level, since the child now moves to another page. Otherwise Update would
  // go on as if that level were still open.
  ApplicationUtil::tempLevelId = 0;
  // Limits the number to the existing pages. With pages 0 to 11, a request for 12 leads to 11 and
  // one for -1 leads to 0.
  nextPage = std::clamp(pagesIndex, 0, MapPages::Count - 1);
  StartTask(SelectLevelAndScene(this));
}

// Closes the cover, exchanges the page behind it and opens the cover again. The waits depend on
// the length of the animations, so the child doesn't see the exchange itself.
Task MainUi::SelectLevelAndScene(Ref<MainUi> self) {
  self->isLoadLevelAndScene = true;
  self->HideArrows();
  // A cover left over from an interrupted change is used again, so that two don't lie on top of
  // each other.
  if (!self->cover) self->cover = Create(Templates + "CanvasLoading", self->object->Parent());
  Ref<Object> cover = self->cover;
  Ref<Animator> animator;
  if (cover) {
    bool isPad = ApplicationUtil::IsDeviceForPad();
    // The cover has one child for phones (0) and one for pads (1). The unsuitable one is hidden
    // and the other supplies the animator.
    cover->Child(isPad ? 0 : 1)->SetActive(false);
    animator = cover->Child(isPad ? 1 : 0)->Get<Animator>();
  }
  auto play = [&](const char* state) {
    if (animator) animator->Play(state);
    // Without an animator the length is 0, so the page still changes, just without waiting for an
    // animation.
    return animator ? animator->LengthOf(state) : 0;
  };
  co_await Seconds{play("1")};

  play("2");
  auto old = self->Board()->Children();
  for (Object* part : old) Destroy(part);
  if (Object* stage = FindObject("CanvasStage"))
    for (Object* part : std::vector(stage->Children())) Destroy(part);
  // The mascot belonged to the destroyed page. Until UpdateBtnStatus finds the new one, Update
  // sees none and leaves the arrows alone.
  self->zefObj = {};
  // Must precede the next two calls, because both the switcher and the page depend on this number.
  self->pages = self->nextPage;
  self->LoadBtnSwitch(self->SwitcherOf(self->pages));
  self->LoadPage();
  co_await Seconds{0.5};

  float opening = play("3");
  self->UpdateBtnStatus();
  co_await Seconds{opening};
  if (cover) Destroy(cover);
  // Cleared last, so that taps are accepted again only when the cover is gone.
  self->isLoadLevelAndScene = false;
}

// Shows an arrow towards the level being studied if it isn't on this page. If the page holds
// levels 11 to 20, level 25 brings up the right arrow and level 8 the left one. It doesn't hide
// arrows; HideArrows does that.
void MainUi::UpdateBtnStatus() {
  if (auto* list = Board()->GetBelow<MLevelListUI>(true)) zefObj = list->zefObj;
  int level = StudyingLevel();
  minLevelId = MapPages::First(pages);
  maxLevelId = MapPages::Last(pages);
  if (level > maxLevelId) ShowArrow(imgQuickReturnRight);
  if (level < minLevelId) ShowArrow(imgQuickReturnLeft);
}

void MainUi::ShowArrow(Ref<Object>& arrow) {
  // Only the left arrow depends on the stage switcher. It appears if there is no switcher or if
  // the switcher's value is 1.
  const auto* stages = arrow == imgQuickReturnLeft ? FindFirst<LevelSwitchForMain>() : nullptr;
  if (arrow && (!stages || stages->GethideQuickReturnLeft() == 1)) arrow->SetActive(true);
}
void MainUi::HideArrows() {
  for (Object* arrow : {imgQuickReturnLeft.get(), imgQuickReturnRight.get()})
    if (arrow) arrow->SetActive(false);
}

void MainUi::ClickQuickReturn() {
  AudioHelper::PlayAudio(audioDub, "Main/click_effect");
  int level = StudyingLevel();
  // If the level is on another page, that page is loaded. Otherwise the list only scrolls until
  // the mascot is in the middle.
  if (level > maxLevelId || level < minLevelId) return StartSelectLevelAndScene(GetLevelPages(level));
  HideArrows();
  if (zefObj) scrollMainList->Center(zefObj->Parent(), 0.8f);
}

// ---- The mascot on the literacy home screen ----

void MainUi::Update() {
  // If the studied level is on another page, the arrows stay as UpdateBtnStatus has set them. A
  // requested level in tempLevelId lifts this restriction.
  if ((maxLevelId < studyLevel || studyLevel < minLevelId) && ApplicationUtil::tempLevelId <= 0) return;
  if (!zefObj || !zefObj->IsActive()) {
    zefActionTime = 0;
    return;
  }
  zefActionTime += Time::Delta();
  // The time keeps growing while other sounds play, so a delayed remark comes as soon as it is
  // quiet.
  if (zefActionTime > 10 && !isPlayingZef && IsQuiet()) StartTask(PlayZefTimingAnimator(this));

  Camera* camera = Camera::Main();
  if (!camera) return;
  Vec2 at = camera->WorldToScreen(zefObj->Position()), size = camera->PixelSize();
  // Compares the mascot's place with the screen. On a screen 1000 pixels wide, x = 1200 shows the
  // right arrow and x = -200 the left one. During a page change no arrow is shown.
  if (Box{0, 0, size.x, size.y}.Contains(at)) HideArrows();
  else if (!isLoadLevelAndScene) ShowArrow(at.x > 0 ? imgQuickReturnRight : imgQuickReturnLeft);
}

Task MainUi::PlayZefTimingAnimator(Ref<MainUi> self) {
  static constexpr const char* actions[] = {"18", "19", "20"};
  self->zefActionTime = 0;
  self->isPlayingZef = true;
  // Starts again after the third animation: the numbers 0, 1 and 2 give "18", "19" and "20", and 3
  // becomes 0.
  if (self->random > 2) self->random = 0;
  const char* action = actions[self->random];
  // Keeps its own reference, because zefObj can change during the wait if the page is exchanged.
  Ref<Animator> mascot = self->zefObj ? self->zefObj->Get<Animator>() : nullptr;
  if (mascot) mascot->Play(action);
  AudioHelper::PlayAudio(self->audioDubZef, std::string("Main/zef/action") + action);
  co_await Seconds{mascot ? mascot->LengthOf(action) : 0};
  if (mascot) mascot->Play("1");
  // Reset again at the end, so that the next ten seconds count from the end of the animation and
  // not from its start.
  self->zefActionTime = 0;
  self->isPlayingZef = false;
  ++self->random;
}

// ---- The buttons of the literacy home screen ----

void MainUi::MainClickEvent(std::string type) {
  if (isLoadLevelAndScene) return;
  // Makes all canvases react to touches again, in case an overlay has switched them off.
  for (CanvasGroup* group : FindAll<CanvasGroup>())
    if (group->object->Get<Canvas>()) group->interactable = group->catchesTouches = true;
  ApplicationUtil::mainSceneType = MainSceneType::Map;
  // The target opens only in the sound's callback. By then this screen may be gone or another
  // scene may already be loading, so both are checked. The name is copied, because the parameter
  // doesn't live that long.
  AudioHelper::PlayAudio(audioDub, "Main/click_effect", [self = Ref(this), type] {
    if (self && !LoadingCtrl::IsLeaving()) Open(type);
  });
}

void MainUi::ShowOneLockDialog() {
  Object* dialog = Create("Prefabs/Main1/OneLockDialog", CanvasTop);
  if (!dialog) return;
  dialog->GetBelow<MainOneDialog>(true)->HideClose();
}

void MainUi::AudioBgSwitch(bool isPlay) { audioBg->SetEnabled(isPlay); }

// Hides the locks on the loaded page only and changes no stored progress. Levels without a lock
// are passed over.
void MainUi::UnListLock() {
  Object* levels = Board()->Child("LevelItemObj");
  if (!levels) return;
  for (Object* level : levels->Children())
    if (Object* first = level->Child(0))
      if (Object* lock = first->Child("level_lock")) lock->SetActive(false);
}

// ---- Tutorials on the literacy home screen ----

// Shows a finger that moves to the place `world` and then taps there again and again. Calls `arrived` when
// the finger is there.
Object* MainUi::PointAt(Object* parent, std::optional<Vec3> world, Action arrived) {
  Object* mask = Create("Prefabs/Main/GuideMask2", parent);
  // Without a place, only the mask appears, and `arrived` is never called.
  if (!mask || !world) return mask;
  mask->SetPosition(*world);
  auto* finger = mask->Child(4)->GetBelow<Armature>(true);
  // The mask may be destroyed before the finger arrives, so the finger is held by a reference that
  // can be checked.
  auto goOn = [finger = Ref(finger), arrived = std::move(arrived)] {
    if (!finger) return;
    if (arrived) arrived();
    finger->Play("2", 0);
  };
  After(finger->Play("1", 1).duration, goOn, this);
  return mask;
}

void MainUi::ShowGuideDraw() {
  // The stored value is 1 when the tutorial is due and 2 when it has been shown. It is read before
  // the count is checked, so reaching three characters prepares the tutorial for a later call.
  int due = UserDefaultKey::IsShowGuideDraw.Get();
  if (due != 2 && StudyProgressService::getInstance().GetListNoExamOrNoSkip() == 3)
    UserDefaultKey::IsShowGuideDraw.Set(1);
  if (due != 1 || !btnDraw) return;
  drawGuide = PointAt(CanvasTop, btnDraw->Position(), [this] {
    // Stored only when the finger has arrived, so that a tutorial interrupted earlier is shown
    // again.
    UserDefaultKey::IsShowGuideDraw.Set(2);
    AudioHelper::PlayAudio(audioDub, "Main/click_draw");
    After(5, [this] { Destroy(drawGuide); }, this);
  });
  // Turns the finger so that it points from above, because the button is at the lower edge of the screen.
  if (drawGuide) drawGuide->Child(4)->SetLocalRotation(180);
}

void MainUi::ShowLevelMaskFinger() {
  if (UserDefaultKey::FirstShowLevel.Get() != 1) return;
  // Cleared before the delay, so that a second call in the meantime doesn't show the finger twice.
  UserDefaultKey::FirstShowLevel.Set(0);
  After(
      0.5,
      [this] {
        ApplicationUtil::islevelOneOver = 0;
        AudioHelper::PlayAudio(audioDub, "Main/new/first_show_level_hint");
        Object* mascot = FindObject("zef");
        // Without a mascot there is nothing to point at, so the mask appears without a moving
        // finger.
        if (!mascot) return (void)PointAt(Board(), {});
        Vec3 at = mascot->Position();
        Object* mask = PointAt(Board(), Vec3{at.x, at.y - 0.5f, 0});
        if (!mask) return;
        // Moves the finger aside, so that it doesn't cover the mascot's face.
        for (Object* part : mask->Children()) part->SetLocalPosition({30, -84, 0});
      },
      this);
}

DESCRIBE(MainUi, Field(CanvasTop), Field(CommonStartViedo), Field(audioDub), Field(audioBg),
         Field(audioDubZef), Field(scrollMainList), Field(textGold), Field(imgQuickReturnLeft),
         Field(imgQuickReturnRight), Field(btnDraw), Field(btnActivity), Field(btnActivityAnim),
         Field(btnFree), Field(objFingerpost), Field(pages), Field(isLoadLevelAndScene),
         Method(StartSelectLevelAndScene), Method(MainClickEvent), Method(ClickQuickReturn),
         Method(ShowOneLockDialog), Method(AudioBgSwitch), Method(CloseBootstrapVideo));

}  // namespace sprout
