/*
 * Leads the child through a painting lesson, from the first canvas to the cartoon figure that
 * wears the paintings. Instance starts it, either at once or later through instanceActivity;
 * InitDrawable registers the canvases, and the buttons then move _step back and forth. _step
 * counts from 1, so the current list entries are at _step - 1. Much of the work runs in delayed
 * callbacks, and isBusy keeps the buttons quiet until a move to the next canvas has settled. The
 * finish button leads through InitGameSet to ReplaceDragonBones and Save.
 */
#include "writing/painting/MainActivity.h"

#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "engine/draw/Camera.h"
#include "engine/draw/PictureFile.h"
#include "engine/files/Files.h"
#include "engine/motion/Tween.h"
#include "engine/physics/HitShapes.h"
#include "platform/PathHelper.h"
#include "ui/pictures/LoadTexture.h"
#include "writing/painting/CourseScript.h"
#include "writing/painting/PaintingLinks.h"
#include "writing/painting/SceneScaffolding.h"

namespace sprout {

DESCRIBE(SceneCall, Field(target), Field(method), Field(object), Field(arguments));
DESCRIBE(MainActivity::SceneObjectProperty, Field(sceneObject), Field(positon), Field(scale),
         Field(fade_alpha), Field(marks), Field(delay), Field(context));
DESCRIBE(MainActivity::SpriteProperty, Field(sceneObject), Field(layer));
DESCRIBE(MainActivity, Field(next), Field(finish), Field(pre), Field(drawerManager), Field(dragonBones),
         Field(animation_clip), Field(BeforeStartEvent), Field(StartEvent), Field(player),
         Field(picture_list), Field(draw_picture_list), Field(fade_obj), Field(move_obj),
         Field(dragonBones_replace_obj), Field(Event), Field(EndEvent), Field(sprites), Field(pre_clip),
         Field(clips), Field(_step), Method(step), Method(ChangeDragonBonesStatus), Method(PlayDB),
         Method(FadePicture, void(int), void(int, int)),
         Method(PictureEvent, void(int), void(MainActivity::Marks), void(int, int, MainActivity::Marks)),
         Method(MovePicture, void(int)), Method(FindContextToMoveObject),
         Method(SetDragonBonesPositionFromMoveObj), Method(SetLayerForSpriteProperty),
         Method(SetLayerForSpritePropertyAll), Method(SetActiveTrue), Method(SetActiveFalse),
         Method(SetSceneObjectActive, void(Object*, bool), void(std::vector<Ref<Object>>, bool)),
         Method(TestDialog));

namespace {

using StatusSwitch = Draw::Manager::GameManager;
// How long a picture moves between two steps, plus a short pause, in seconds.
constexpr double StepTime = 1.02;
constexpr int ResultWidth = 148, ResultHeight = 174;
constexpr char Idle[] = "2";

CourseScript* Teacher() {
  auto* course = FindFirst<CourseScript>();
  return course && course->isFirstLevelCourse ? course : nullptr;
}

// Takes a picture of a rectangle of the world, as the main camera shows it.
PixelRows Photograph(Box place, int width, int height) {
  Object* stand = Object::Create("Result camera");
  stand->SetPosition(place.Center());
  auto picture = Picture::Blank(width, height);
  auto* camera = stand->Add<Camera>();
  camera->target = picture;
  camera->size = place.height / 2;
  camera->layers = Ref(Camera::Main())->layers.get();
  // White, because WriteResult turns pure white into transparent pixels.
  camera->background = Color{1, 1, 1, 1};
  camera->Render();
  Destroy(stand);
  return {width, height, picture->Read()};
}

void WriteResult(const std::string& path, PixelRows capture) {
  // Runs before scaling, while the background is still exactly white.
  std::ranges::replace(capture.pixels, Pixel{255, 255, 255, 255}, Pixel{});
  auto whole = Picture::FromPixels(capture.width, capture.height, std::move(capture.pixels));
  auto written = WriteFile(path, LoadTexture::ScaleTexture(*whole, ResultWidth, ResultHeight)->EncodePng());
  if (!written) LogWarning("{}", written.error().detail);
}

}  // namespace

void MainActivity::Awake() {
  if (!FindObject("_Player")) player = Object::Create("_Player")->Add<AudioSource>();
  NoteOrigin(0);
  // While the tools are still to be taught in the first-level course, the start is left to whoever
  // calls instanceActivity.
  if (!ArePaintingToolsTaught() && Teacher()) instanceActivity = [this] { Instance(); };
  else Instance();
}

void MainActivity::Start() {
  LogInfo("主游玩");
  InitButton();
  if (draw_picture_list.empty()) return;
  if (auto* startTouch = draw_picture_list[0]->Get<HitBox>()) startTouch->SetEnabled(false);
}

void MainActivity::InitButton() {
  auto link = [this](const char* key, Object* target, void (MainActivity::*act)()) {
    if (!target) return;
    buttons.LinkToSceneObject(key, target, NSButton::Collider2DType::box);
    // Tests isBusy at the time of the click, not when the link is made.
    buttons.AddClickDownEvent(key, [this, act] {
      if (!isBusy) (this->*act)();
    });
  };
  buttons.RemoveAllNSButton();
  link("next", next, &MainActivity::OnNext);
  link("pre", pre, &MainActivity::OnPrevious);
  link("finish", finish, &MainActivity::OnFinish);
}

void MainActivity::Invoke(const SceneCalls& calls) {
  for (const SceneCall& call : calls) {
    std::vector<Value> arguments = call.arguments;
    // The object becomes the first argument: with {true} the method receives (object, true).
    if (call.object) arguments.emplace(arguments.begin(), call.object.get());
    auto takes = [&](auto& component) { return CallMethod(*component, call.method, arguments).has_value(); };
    // Stops at the first component that accepts the call, so later ones don't receive it too.
    if (!std::ranges::any_of((call.target ? call.target.get() : object)->Components(), takes))
      LogWarning("{}: nothing takes the call {}", object->Path(), call.method);
  }
}

// Notes where the first moving object stands at a step, so that OnPrevious can send it back there.
// An index past the last canvas is ignored.
void MainActivity::NoteOrigin(size_t index) {
  origin_pos.resize(draw_picture_list.size());
  if (index < origin_pos.size() && !move_obj.empty()) origin_pos[index] = move_obj[0].sceneObject->Position();
}

void MainActivity::Instance() {
  Invoke(BeforeStartEvent);
  for (size_t i = 0; i < picture_list.size(); ++i) {
    if (i == 0) ScaleTo(picture_list[i], {1, 1}, {.ease = Ease::Linear});
    else FadeTo(picture_list[i], 0);
  }
  After(StepTime, [this] { Invoke(StartEvent); }, this);
  NoteOrigin(0);
  StartTask(InitDrawable());
}

Task MainActivity::InitDrawable() {
  co_await Seconds{Time::Delta()};
  // Keys begin at "1", to match the numbers that OnNext and OnPrevious pass to ChangeDrawable.
  for (size_t i = 0; i < draw_picture_list.size(); ++i)
    drawerManager->AddDraws(std::to_string(i + 1), draw_picture_list[i]);
  co_await Seconds{StepTime};
  // While the tutorial teaches the pens and the eraser, it enables the canvas itself.
  if (ArePaintingToolsTaught() || !FindObject("pig")) drawerManager->EnableCurrentDrawable();
  SayWord();
}

// With _step 1, this switches to key "2", fades picture 0, shows canvas 1 and runs Event[0]. _step
// itself changes only in `arrive`.
void MainActivity::OnNext() {
  if (_step >= drawerManager->Count()) return;
  isBusy = true;
  if (auto* course = Teacher()) course->ResetPanel();
  drawerManager->ResetPanel();
  drawerManager->ChangeDrawable(std::to_string(_step + 1));
  SayWord();
  FadeTo(picture_list.at(_step - 1), 0, {.time = 0.2f});
  // Picks the canvas now, because `arrive` will have raised _step when this runs.
  auto showCanvas = [this, canvas = draw_picture_list.at(_step)] {
    canvas->SetLayer(0);
    isBusy = false;
  };
  // 1.1 seconds is later than StepTime, so _step is already raised when the buttons work again.
  After(1.1, showCanvas, this);
  if (_step <= int(Event.size())) Invoke(Event[_step - 1]);
  auto arrive = [this] {
    // The old _step is the index of the new canvas: going from 1 to 2 stores the position in entry
    // 1.
    NoteOrigin(_step++);
    if (pre) pre->SetActive(true);
    drawerManager->ShowPreStep();
  };
  After(StepTime, arrive, this);
}

// From _step 3, this fades picture 2 and hides canvas 2, then changes to key "2", shows picture 1
// and moves back to origin_pos[1].
void MainActivity::OnPrevious() {
  if (_step == 1) return;
  drawerManager->HideButton();
  FadeTo(picture_list.at(_step - 1), 0);
  draw_picture_list.at(_step - 1)->SetLayer(PaintingLayer::Hidden);
  drawerManager->ChangeDrawable(std::to_string(--_step));
  picture_list.at(_step - 1)->groupAlpha = 1;
  for (size_t i = 0; i < 2 && i < move_obj.size(); ++i)
    MoveTo(move_obj[i].sceneObject, origin_pos.at(_step - 1), {.ease = Ease::Linear});
  drawerManager->ShowPreStep();
}

void MainActivity::OnFinish() {
  // Stays set, so no button acts while the ending plays.
  isBusy = true;
  if (Teacher()) EndButtonSpotlight();
  InitGameSet();
}

void MainActivity::InitGameSet() {
  SetSceneObjectActive(draw_picture_list, false);
  SetSceneObjectActive(picture_list, false);
  SetSceneObjectActive({next, finish, pre}, false);
  ReplaceDragonBones();
  Invoke(EndEvent);
  // Runs 0.3 seconds after the call of GameSet below, although it is scheduled first.
  After(1.3, [this] { StartTask(Save()); }, this);
  After(1.0, [this] { Ref(object->Get<StatusSwitch>())->GameSet(); }, this);
}

// Puts the child's paintings on the parts of the cartoon figure that appears at the end. They are taken from
// the canvases, because the files with the paintings may not be written yet.
void MainActivity::ReplaceDragonBones() {
  // Creates the cartoon figure now, even if it is still hidden, so that its parts exist.
  dragonBones->Awake();
  // Part i gets the painting of canvas i, so there must be at least as many canvases as parts.
  for (size_t i = 0; i < dragonBones_replace_obj.size(); ++i) {
    auto painting = Ref(draw_picture_list.at(i)->Get<Drawable>())->Painting();
    Ref part = dragonBones_replace_obj[i];
    // If the figure has no slot of that name, the painting goes onto the part object itself.
    if (auto* slot = dragonBones->Slot(part->Name())) slot->Replace(painting);
    else LoadTexture::BindMeshRenderer(part.get(), painting);
  }
}

Task MainActivity::Save() {
  co_await EndOfFrame{};
  PixelRows capture = Photograph(Ref(object->Get<StatusSwitch>())->rect(), int(StatusSwitch::rect_area_x),
                                 int(StatusSwitch::rect_area_y));
  std::string path = fmt::format("{}Paint/{}{}/paint.png", PathHelper::GetSaveDirectory(AppType::English),
                                 StatusSwitch::texture_path, PaintingLinks::CardId());
  // Scaling and writing are left to a worker; the pixels are moved into its task, so nothing is
  // shared with it.
  RunOnWorker([path, capture = std::move(capture)]() mutable { WriteResult(path, std::move(capture)); });
  // Comes after the photograph, so that starting this animation can't change the saved picture.
  dragonBones->Play(Idle, 0);
  PlayPreClip({});
  SetActiveFalse(FindObject("tool"));
  if (auto* course = Teacher()) course->TalkClickAnim();
}

// Starts the clip and returns its length as a wait, so that a task awaiting it goes on when the
// clip has ended. Without a clip the wait is 0.
Seconds MainActivity::Say(Asset<Clip> clip) {
  player->Play(clip);
  return Seconds{clip ? clip->Length() : 0};
}

void MainActivity::SayWord() {
  if (clips.size() > 1) Say(clips[1]);
}

Task MainActivity::IPlay(Callback callback) {
  for (size_t i = 0; i < clips.size(); ++i) co_await Say(clips[i]);
  if (callback) callback(true);
}

Task MainActivity::IPrePlay(Callback callback) {
  if (pre_clip) co_await Say(pre_clip);
  if (callback) callback(true);
}

void MainActivity::ChangeDragonBonesStatus(bool play) {
  auto names = Draw::JsonMono::_instance ? Draw::JsonMono::_instance->GetState() : std::vector<std::string>();
  // A first name that isn't empty means the list is played in order; otherwise the numbered
  // animation is used.
  if (!names.empty() && !names[0].empty()) return play ? PlayDB() : dragonBones->Stop();
  std::string name = std::to_string(animation_clip);
  if (play) dragonBones->Play(name, 1);
  else dragonBones->Stop(name);
  After(dragonBones->Duration(name), [this] { dragonBones->Play(Idle, 0); }, this);
}

// Plays the names one after another, with its place kept in the shared index. With 3 names it
// plays 0, 1 and 2; at 3 it turns to Idle, and further calls do the same until the index is
// changed elsewhere.
void MainActivity::PlayDB() {
  Ref states = Draw::JsonMono::_instance;
  std::vector<std::string> names = states->GetState();
  if (states->index < 0 || states->index >= int(names.size())) {
    dragonBones->Play(Idle, 0);
    return;
  }
  auto goOn = [this, states] {
    ++states->index;
    PlayDB();
  };
  After(dragonBones->Play(names[states->index], 1).duration, goOn, this);
}

}  // namespace sprout
