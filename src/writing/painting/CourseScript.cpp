/*
 * Runs a painting scene's tutorial as timed tasks, with a check of the pointer in every Update.
 * Start launches either the lesson about the pens or the plain invitation in Course; the lesson
 * reaches Course through EnableEraser and GameStart. A touch on the start layer then hands over to
 * the game manager. Once gameSet is true, a tap on the final layer plays the closing clip, which
 * leads to the reward and to the Complete action.
 */
#include "writing/painting/CourseScript.h"

#include "engine/core/World.h"
#include "engine/motion/Tween.h"
#include "engine/physics/HitShapes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Pointer.h"
#include "progress/rewards/GoldBehaviour.h"
#include "ui/ScreenFitting.h"
#include "ui/animation/ShadowBake.h"
#include "ui/animation/TweenPath.h"
#include "writing/painting/CourseFinger.h"
#include "writing/painting/MainActivity.h"
#include "writing/painting/PaintingLinks.h"
#include "writing/painting/PanelManager.h"
#include "writing/painting/SceneScaffolding.h"

namespace sprout {

DESCRIBE(CourseScript, Field(speed), Field(path_name), Field(finger), Field(fingerClick), Field(overCourse),
         Field(gameSet), Field(word), Field(isFirstLevelCourse), Method(EnableEraser), Method(GameStart),
         Method(TalkNextStep), Method(TalkFinishStep), Method(TalkClickAnim), Method(ResetPanel),
         Method(ClickFinger), Method(GameSet));

namespace {

Ref<PanelManager> Tools() { return FindFirst<PanelManager>(true); }

// Shows or hides one of the dark overlays that leave only one button visible. `below` is the overlay's path
// or index below the object `holder`. It is needed because a hidden object can't be found by its name alone.
void ShowMask(std::string_view holder, auto below, bool isShown) {
  Object* found = FindObject(holder);
  if (Object* mask = found ? found->Child(below) : nullptr) mask->SetActive(isShown);
}

void EndSpotlight() {
  if (ShadowBake* shadow = ShadowBake::_instance()) shadow->ReBake();
}

// Layers are chosen by bits, so layer 3 becomes the mask 8.
bool IsPointerOnLayer(int layer) { return Shapes::At(Pointer::World(), {.layers = 1u << layer}); }

void Leave() {
  if (Action complete = PaintingLinks::Get().Complete) complete();
}

void RewardAndLeave() {
  int card = PaintingLinks::CardId();
  bool earns = GoldService::getInstance().CanRewardGold(AddGoldType::WordCard, card);
  Object* canvas = earns ? Create("Prefabs/Gold/CanvasGold") : nullptr;
  // Without a reward to give, or without its canvas, the scene is left at once. Otherwise Leave
  // waits for the gold display's actionComplete.
  if (!canvas) return Leave();
  Ref gold = canvas->GetBelow<GoldBehaviour>(true);
  gold->AddType = AddGoldType::WordCard;
  gold->LevelId = card;
  gold->CanRewardGold = true;
  gold->AutoHideGold = true;
  gold->ShowMask = true;
  gold->actionComplete = Leave;
  gold->ShowGoldPig();
}

}  // namespace

bool ArePaintingToolsTaught() {
  // The default -1 tells a key that was never stored from a stored 0.
  if (PaintCourseKey.Get(-1) == -1) PaintCourseKey.Set(0);
  return PaintCourseKey.Get() == 1;
}

void EndButtonSpotlight() {
  ShowMask("pos3", 0, false);
  EndSpotlight();
}

void CourseScript::Awake() {
  for (Object* hint : {finger.get(), fingerClick.get()})
    if (hint) hint->SetActive(false);
}

void CourseScript::Start() {
  LogInfo("教程");
  lesson = FindFirst<MainActivity>();
  // While this is true, Update ignores touches on the start layer. Course clears it when the
  // finger appears.
  overCourse = true;
  if (!word) word = FindObject("word");
  // Moves the written word that belongs to the picture off the screen until the picture is finished.
  word->SetPosition({10.88f, word->Position().y, word->Position().z});
  // Clearing the flag also turns the steps that check it, such as EnableEraser and TalkNextStep,
  // into calls without effect.
  if (ArePaintingToolsTaught()) isFirstLevelCourse = false;
  if (Draw::RandomMusic::_instance) Draw::RandomMusic::_instance->PlayRandomMusic();
  StartTask(isFirstLevelCourse ? TeachPens() : Course());
}

Asset<Clip> CourseScript::GetStepClip(int step) {
  return Load<Clip>(fmt::format("Pig/Audios/step{}.mp3", step));
}

Seconds CourseScript::Say(int step) const { return lesson->Say(GetStepClip(step)); }

// Doesn't go on to Course by itself. The lesson continues when EnableEraser is called.
Task CourseScript::TeachPens() {
  co_await Say(1);
  if (lesson->instanceActivity) lesson->instanceActivity();
  co_await Seconds{2};
  if (Object* lead = Create("LeadCommon/lead_obj")) lead->SetName("lead_obj");
  ShowMask("tool", "pos/mask_color", true);
  if (Object* place = FindObject("finger"); place && CourseFinger::ProxyFace) {
    CourseFinger::ProxyFace->ShowFinger(place->Position());
    ScreenFixedUtil::Fixed(place);
  }
  co_await Say(2);
  Tools()->initButton();
  Tools()->buttonManager.Find("eraser").Interactable = false;
}

void CourseScript::EnableEraser() {
  if (isFirstLevelCourse) StartTask(TeachEraser());
}

Task CourseScript::TeachEraser() {
  // The tools stay locked during both spoken steps, until GameStart unlocks them.
  Tools()->SetLocked(true);
  if (CourseFinger::ProxyFace) CourseFinger::ProxyFace->Dispose();
  ShowMask("tool", "pos/mask_color", false);
  ShowMask("tool", "pos2/mask_eraser", true);
  co_await Say(3);
  co_await Say(4);
  co_await Seconds{0.2};
  GameStart();
}

void CourseScript::GameStart() {
  if (!isFirstLevelCourse) return;
  // Course begins with a wait of 1.04 seconds, so the tools are unlocked and the overlay is hidden
  // before the finger appears.
  StartTask(Course());
  Tools()->SetLocked(false);
  lesson->drawerManager->EnableCurrentDrawable();
  ShowMask("tool", "pos2/mask_eraser", false);
  EndSpotlight();
}

void CourseScript::TalkNextStep() { TeachButton(5); }
void CourseScript::TalkFinishStep() { TeachButton(6); }

void CourseScript::TeachButton(int step) {
  if (!isFirstLevelCourse) return;
  // The returned time is not awaited, so the lock and the overlay take effect while the voice is
  // speaking. ResetPanel later undoes both.
  Say(step);
  Tools()->SetLocked(true);
  lesson->drawerManager->DisEnableCurrentDrawable();
  ShowMask("pos3", 0, true);
}

void CourseScript::ResetPanel() {
  Tools()->SetLocked(false);
  EndButtonSpotlight();
}

void CourseScript::TalkClickAnim() {
  if (!isFirstLevelCourse) return;
  Say(7);
  ShowMask("pos4", 0, true);
}

Task CourseScript::Course() {
  co_await Seconds{1.04};
  // HandOver may have been called during the wait. Without this check, the finger would appear
  // after the child has already started.
  if (hasHandedOver) co_return;
  overCourse = false;
  finger->SetActive(true);
  // If no path has this name, the finger is still shown but stays where it is.
  if (auto path = TweenPath::GetPath(path_name))
    MoveAlong(finger, *path, {.speed = speed, .ease = Ease::Linear, .loop = Loop::Restart}, true);
  co_await NextFrame{};
}

void CourseScript::HandOver() {
  if (std::exchange(hasHandedOver, true)) return;
  overCourse = true;
  // The movement restarts without end, so it has to be stopped explicitly.
  StopTweens(finger);
  finger->SetActive(false);
  Ref(FindFirst<Draw::Manager::GameManager>())->ChangeStatus("activity");
}

void CourseScript::ClickFinger() {
  // The tap is accepted only from the moment the finger shows, because GameSet is called here and
  // not before the delay.
  auto pulse = [this] {
    fingerClick->SetActive(true);
    ScaleTo(fingerClick, {0.7f, 0.7f}, {.speed = 0.4f, .ease = Ease::Linear, .loop = Loop::Restart});
    GameSet();
  };
  After(1.4, pulse, this);
}

void CourseScript::Update() {
  if (!overCourse && Pointer::IsDown() && !Pointer::IsOverUi() && IsPointerOnLayer(PaintingLayer::StartTouch))
    HandOver();
  if (gameSet && Pointer::WentDownOnWorld() && IsPointerOnLayer(PaintingLayer::FinalTap)) OnFinalTap();
}

void CourseScript::OnFinalTap() {
  // Cleared first, so that another tap during the closing clip can't start the ending and its
  // reward a second time.
  gameSet = false;
  if (isFirstLevelCourse) {
    EndSpotlight();
    ShowMask("pos4", "mask_click", false);
    // Stored only at this last tap, so a child who leaves earlier gets the lesson again.
    PaintCourseKey.Set(1);
  }
  StopTweens(fingerClick);
  fingerClick->SetActive(false);
  LogInfo("game set");
  lesson->ChangeDragonBonesStatus(true);
  // The reward waits for the clip's callback and follows whichever value that passes.
  lesson->PlayClip([](bool) { RewardAndLeave(); });
  // Brings back the word that Start moved off the screen.
  word->SetPosition({0, -2.68f, word->Position().z});
}

}  // namespace sprout
