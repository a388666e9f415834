/*
 * Runs the buttons and arrows that change the page of the map. A tap on a page button stores the
 * target, and a ChangePage task then slides the highlight, asks MainUi to open the page and
 * destroys the buttons. Progress and FillsSlowly let the two newer versions differ in how the bar
 * fills, while Update does the filling. The older buttons and the arrows are separate components
 * that also end in StartSelectLevelAndScene. All of them take the present page from MainUi.
 */
#include "literacy/map/StageSwitch.h"

#include "engine/motion/Tween.h"
#include "literacy/home/MainUi.h"
#include "literacy/map/LevelRules.h"
#include "platform/ApplicationUtil.h"
#include "ui/AudioHelper.h"

namespace sprout {

MainUi* StageSwitch::Home() const { return FindFirst<MainUi>(); }
Object* StageSwitch::ButtonOf(int page) const {
  // The children of `buttons` must be in page order, starting with the first page of the stage. If
  // a stage begins at page 2, page 4 is child 2.
  return buttons ? buttons->Child(page - MapPages::FirstOfStage(MapPages::Stage(page))) : nullptr;
}
// Returns the position of the highlight when the button `button` is selected.
Vec3 StageSwitch::PlaceOf(const Object& button) const {
  // Only x comes from the button, so the highlight slides sideways and keeps its height. Both
  // positions are local, so the parents of the two need the same origin.
  return {button.LocalPosition().x, btnSwitchMove->LocalPosition().y, 0};
}
void StageSwitch::Click() { AudioHelper::PlayAudio(audioDub, "Main/click_effect"); }

void StageSwitch::Awake() {
  int page = Home() ? Home()->pages : 0;
  // Start and target are equal here, so the bar shows the present page without filling up to it.
  stageProgress = targetProgress = Progress(page);
  progress1->SetFill(stageProgress);
  textLevelNum->text = MapPages::GetPageLeveleNum(page);
}

// Starts a page change again if another scene has interrupted it by covering the map.
void StageSwitch::OnEnable() {
  // The task can begin anew because its target is kept in nextPage and switchPosAwake. The flag is
  // not cleared when the task ends, since the object is destroyed then.
  if (isSwitchMoving) StartTask(ChangePage(this));
}

void StageSwitch::Start() {
  // Sounds are played by the scene's audio source for voices. If the scene has none, the one in this object's
  // template is used.
  if (AudioSource* voice = AudioHelper::SceneVoice()) audioDub = voice;
  if (Object* button = ButtonOf(Home() ? Home()->pages : 0)) {
    switchPosAwake = PlaceOf(*button);
    btnSwitchMove->SetLocalPosition(switchPosAwake);
  }
}

void StageSwitch::ClickPageEvent(int index) {
  MainUi* home = Home();
  if (isSwitchMoving || !home || home->isLoadLevelAndScene) return;
  Click();
  // A page without a button still opens, but the highlight and the bar keep their old targets.
  if (Object* button = ButtonOf(index)) {
    switchPosAwake = PlaceOf(*button);
    targetProgress = Progress(index);
    // With both ends equal, the next Update puts the bar straight at its target.
    if (!FillsSlowly()) stageProgress = targetProgress;
  }
  isFillAmountPlay = true;
  textLevelNum->text = MapPages::GetPageLeveleNum(index);
  nextPage = index;
  StartTask(ChangePage(this));
}

Task StageSwitch::ChangePage(Ref<StageSwitch> self) {
  self->isSwitchMoving = true;
  MoveLocalTo(self->btnSwitchMove, Vec2(self->switchPosAwake), {.time = 0.32f, .ease = Ease::Linear});
  self->levelHint->SetLocalScale(0);
  ScaleTo(self->levelHint, {1, 1}, {.time = 0.2f});
  // Slightly longer than the 0.32 seconds of the slide, so the highlight arrives before the page
  // changes.
  co_await Seconds{0.34};
  self->GoTo(self->nextPage);
  self->textLevelNum->object->SetActive(false);
  if (self->FillsSlowly()) self->btnSwitchMove->SetActive(false);
  co_await Seconds{0.02};
  // Removes the buttons above the map, because the new page of the map creates its own.
  self->DestroyImmediateObj();
}

void StageSwitch::Update() {
  if (!isFillAmountPlay) return;
  fillAmountTimer += Time::Delta();
  // The limit of 1 makes the last step land exactly on the target. With a duration of 0.32, a bar
  // going from 0.2 to 0.6 stands at 0.3 after 0.08 seconds.
  float share = std::min(1.f, fillAmountTimer / duration);
  progress1->SetFill(Lerp(stageProgress, targetProgress, share));
  if (share < 1) return;
  isFillAmountPlay = false;
  fillAmountTimer = 0;
  stageProgress = targetProgress;
}

void StageSwitch::GoTo(int page) {
  if (MainUi* home = Home()) home->StartSelectLevelAndScene(page);
}
void StageSwitch::TweenOncomplete(std::string param) {
  // Only the closing movement hides the panel. The flag is cleared for any text, so that the panel
  // takes taps again.
  if (param == "CompleteStageNotHierarchy") stageOther->SetActive(false);
  canClickStageOther = false;
}
void StageSwitch::DestroyImmediateObj() { Destroy(object); }

// ---- The version of the buttons with a panel that slides up ----

float LevelSwitchForMain::Progress(int page) const {
  int stage = MapPages::Stage(page);
  // Adding 1 counts the present page as reached: the third of four pages gives 0.75, and the last
  // page fills the bar.
  return float(page - MapPages::FirstOfStage(stage) + 1) / MapPages::LengthOfStage(stage);
}

void LevelSwitchForMain::ClickStageOther(int stage) {
  // Tests and sets the flag in one step; it stays set until TweenOncomplete clears it.
  if (std::exchange(canClickStageOther, true)) return;
  Click();
  auto show = [](Image* image, int which) {
    image->SetPicture(Load<Picture>("Sprites/Main1/stage" + std::to_string(which)));
  };
  // The panel offers the two stages other than the present one, in rising order: 2 and 3 for stage
  // 1, 1 and 3 for stage 2, 1 and 2 for stage 3.
  show(stageOther1, stage == 1 ? 2 : 1);
  show(stageOther2, stage == 3 ? 2 : 3);
  Vec2 anchor = stageOtherBg1->Position();
  if (stageOther->IsActive()) {
    MoveTo(stageOther, anchor,
           {.time = 0.22f, .ease = Ease::Linear, .target = object, .text = "CompleteStageNotHierarchy"});
  } else {
    stageOther->SetActive(true);
    stageOther->SetPosition(anchor);
    MoveTo(stageOther, anchor + Vec2{0, ApplicationUtil::IsDeviceForPad() ? 0.82f : 1},
           {.time = 0.2f, .target = object, .text = "CompleteStageInHierarchy"});
  }
  HoldArrow();
}

// Hides or shows the arrow to the previous page. It is hidden while the panel is open, because the two would
// overlap.
void LevelSwitchForMain::HoldArrow() {
  // Flips once for each accepted tap on the panel's button, and so keeps step with the panel
  // opening and closing.
  hideQuickReturnLeft = !hideQuickReturnLeft;
  if (!Home()) return;
  if (!hideQuickReturnLeft) Home()->UpdateBtnStatus();
  else if (Object* arrow = FindObject("imgQuickReturnLeft")) arrow->SetActive(false);
}

void LevelSwitchForMain::ClickStageSwitch(int index) {
  Click();
  Image* image = index == 1 ? stageOther1 : stageOther2;
  Picture* picture = image ? image->picture.get().get() : nullptr;
  if (!picture || !picture->name.starts_with("stage")) return;
  // The stage is read from the last character of the picture's name, so "stage3" opens stage 3.
  // This ties the names of these pictures to the stage numbers, which must have one digit.
  GoTo(MapPages::FirstOfStage(picture->name.back() - '0'));
  DestroyImmediateObj();
}

// ---- The version with a panel that grows, and with buttons that can be hidden ----

float LevelSwitchNew::Progress(int page) const {
  // Indexed by page. The values start again at pages 2 and 6 and reach 1 at pages 1, 5 and 11; the
  // steps between them are uneven.
  static constexpr float progress[MapPages::Count] = {0.33f, 1,     0.1f,  0.4f,  0.7f,  1,
                                                      0.1f,  0.26f, 0.48f, 0.66f, 0.86f, 1};
  return progress[std::clamp(page, 0, MapPages::Count - 1)];
}

void LevelSwitchNew::ClickStageOther() {
  if (std::exchange(canClickStageOther, true)) return;
  Click();
  if (stageOther->IsActive()) {
    stageOther->SetActive(false);
    // Closing has no tween that could report its end, so the flag is cleared here.
    canClickStageOther = false;
    return;
  }
  stageOther->SetActive(true);
  stageOther->SetLocalScale(0);
  ScaleTo(stageOther, {1, 1}, {.time = 0.2f, .target = object});
}

void LevelSwitchNew::ClickStageSwitch(int index) {
  Click();
  if (index >= 1 && index <= 3) GoTo(MapPages::FirstOfStage(index));
  DestroyImmediateObj();
}

void LevelSwitchNew::ClickShowMovingObj() {
  Click();
  bool shows = !SwitchMovingObj->IsActive();
  SwitchMovingObj->SetActive(shows);
  imgClickDown->SetActive(shows);
  imgClickUp->SetActive(!shows);
}

// ---- The older version with four buttons ----

void LevelSwitch::Choose(int button) {
  // Button and label share one index, so both parents must hold their children in the same order.
  switchObj = btnSwitchs->Child(button);
  switchTextObj = btnTexts->Child(button);
}

void LevelSwitch::Awake() {
  auto* home = FindFirst<MainUi>();
  int button = ButtonOf(home ? home->pages : 0);
  // Pages from 8 on have no button. Nothing is chosen then, and Start and Update skip the label.
  if (button < 0) return;
  Choose(button);
  if (switchObj) btnSwitch->SetPosition(switchObj->Position());
}

void LevelSwitch::Start() {
  audioDub = AudioHelper::SceneVoice();
  if (!switchTextObj) return;
  switchTextObj->SetActive(true);
  switchTextObj->SetLocalScale(0);
  ScaleTo(switchTextObj, {1, 1}, {.time = 0.5f});
}

void LevelSwitch::ClickEvent(int index) {
  countDownTime = 0;
  AudioHelper::PlayAudio(audioDub, "Main/click_effect");
  // Several pages share a button: pages 3 and 7 both give button 1.
  int button = ButtonOf(index);
  Object* target = button < 0 ? nullptr : btnSwitchs->Child(button);
  // The highlight is already at this button, so the page is not opened again.
  if (!target || std::abs(target->Position().x - btnSwitch->Position().x) < 0.01f) return;
  // Stops a page change that is still waiting, so the last tap decides which page opens.
  StopTasks();
  for (Object* label : btnTexts->Children())
    if (label->IsActive()) ScaleTo(label, {0, 0}, {.time = 0.3f});
  Choose(button);
  StartTask(ChangePage(this, index));
}

Task LevelSwitch::ChangePage(Ref<LevelSwitch> self, int page) {
  // Keeps Update from hiding the label during the change.
  self->isSwitchMoving = true;
  MoveTo(self->btnSwitch, self->switchObj->Position(), {.time = 0.4f});
  co_await Seconds{0.4};
  self->switchTextObj->SetActive(true);
  self->switchTextObj->SetLocalScale(0);
  ScaleTo(self->switchTextObj, {1, 1}, {.time = 0.3f});
  co_await Seconds{0.3};
  self->countDownTime = 0;
  if (auto* home = FindFirst<MainUi>()) home->StartSelectLevelAndScene(page);
  co_await Seconds{0.05};
  self->isSwitchMoving = false;
  self->DestroyImmediateObj();
}

// Hides the label of a button four seconds after the last tap.
void LevelSwitch::Update() {
  float before = countDownTime;
  countDownTime += Time::Delta();
  // Passes only in the frame that crosses four seconds, for example from 3.99 to 4.01, so the
  // label shrinks once. A tap sets the time back to 0 and arms it again.
  if (isSwitchMoving || before > 4 || countDownTime <= 4 || !switchTextObj) return;
  ScaleTo(switchTextObj, {0, 0}, {.time = 0.3f, .end = [self = Ref(this)] {
                                    // The object may be destroyed while the label shrinks, hence
                                    // the check.
                                    if (self) self->ResetTextObj();
                                  }});
}
void LevelSwitch::ResetTextObj() {
  if (switchTextObj) switchTextObj->SetActive(false);
}
void LevelSwitch::DestroyImmediateObj() { Destroy(object); }

// ---- The arrows to the previous and the next page ----

void LevelSwitchAnimator::Start() {
  if (!audioDub) audioDub = AudioHelper::SceneVoice();
  canClick = true;
  if (auto* home = FindFirst<MainUi>()) pages = home->pages;
  levelSwitchLeft->SetActive(false);
  levelSwitchRight->SetActive(false);
}

// Shows an arrow when the child has scrolled to an end of the page and there is another page in that
// direction.
void LevelSwitchAnimator::Update() {
  const auto* view = object->GetAbove<ScrollView>();
  if (!view) return;
  // The margin of 0.01 shows the arrow even if scrolling stops just short of the end.
  levelSwitchLeft->SetActive(pages > 0 && view->Position().x < 0.01f);
  levelSwitchRight->SetActive(pages < MapPages::Count - 1 && view->Position().x > 0.99f);
}

void LevelSwitchAnimator::ClickSwitchAnimator(int index) {
  auto* home = FindFirst<MainUi>();
  // Without MainUi the page becomes -1 and is refused below, so `home` is not null further down.
  int page = home ? home->pages + (index == 0 ? -1 : 1) : -1;
  if (!canClick || page < 0 || page >= MapPages::Count) return;
  // Set back to true only in Start, so these arrows accept one page change. A refused tap does not
  // use it up.
  canClick = false;
  AudioHelper::PlayAudio(audioDub, "Main/click_effect");
  // No ChangePage task runs for the arrows, so the stage buttons have to be removed here.
  if (auto* stages = FindFirst<LevelSwitchNew>()) stages->DestroyImmediateObj();
  home->StartSelectLevelAndScene(page);
}

DESCRIBE(StageSwitch, Field(audioDub), Field(progress1), Field(btnSwitchMove), Field(buttons),
         Field(levelHint), Field(stageOther), Field(textLevelNum), Method(ClickPageEvent),
         Method(TweenOncomplete));
DESCRIBE(LevelSwitchForMain, Base(StageSwitch), Field(stageOtherBg1), Field(stageOther1), Field(stageOther2),
         Method(ClickStageOther), Method(ClickStageSwitch));
DESCRIBE(LevelSwitchNew, Base(StageSwitch), Field(SwitchMovingObj), Field(imgClickDown), Field(imgClickUp),
         Method(ClickStageOther), Method(ClickStageSwitch), Method(ClickShowMovingObj));
DESCRIBE(LevelSwitch, Field(btnSwitch), Field(btnSwitchs), Field(btnTexts), Method(ClickEvent),
         Method(ResetTextObj));
DESCRIBE(LevelSwitchAnimator, Field(audioDub), Field(levelSwitchLeft), Field(levelSwitchRight),
         Method(ClickSwitchAnimator));

}  // namespace sprout
