#include "writing/characters/WriteController.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Line.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Pointer.h"
#include "platform/MsgConst.h"
#include "ui/animation/TweenPath.h"
#include "writing/characters/FingerGesture.h"
#include "writing/characters/OtherSetting.h"
#include "writing/characters/SceneCaches.h"
#include "writing/painter/InkPainter.h"

namespace sprout {

DESCRIBE(WriteController, Order(-50), Field(ob), Field(end_ob), Field(painter), Field(proChecker),
         Field(gesture), Field(dBAccess), Field(setting), Field(audioCache), Field(textureCache),
         Field(areaCache), Field(stepTypes), Field(canTouch), Field(isFinish), Field(threeTimesCount),
         Field(strokeWritten), Method(ResetGame), Method(ResetTrail), Method(Pause), Method(IsTouched));

namespace {
constexpr float WideBrush = 5;        // of a stroke that writes itself
constexpr double RestSeconds = 0.15;  // how long that takes
constexpr double ShowSeconds = 0.41;  // a finished stroke is seen before the next one begins

template <class T>
void FindIfMissing(Ref<T>& field) {
  if (!field) field = FindFirst<T>();
}
}  // namespace

void WriteController::Start() {
  FitScreen();
  trail = FindObject("Trail");
  FindIfMissing(painter), FindIfMissing(proChecker), FindIfMissing(gesture), FindIfMissing(dBAccess);
  FindIfMissing(setting), FindIfMissing(audioCache), FindIfMissing(textureCache), FindIfMissing(areaCache);
  m_totalPath = audioCache->Count();
  penScale = painter->brushScale;
  painter->sourceTex = textureCache->GetSprite(0);
  painter->Init();
  written = painter->renderTexture->Save();
  SetPath(1);
  levelOver = Bus::Listen(MsgConst::ShowingLevelOver, [this] { Pause(); });
  auto* steps = FindFirst<LineStep>();
  if (!steps) return (void)StartTask(Introduce());
  steps->SetCallBack([this] {
    if (setting) setting->PlayAnim(step);
    ++step;
  });
  steps->PlayStepAnimation([this] { StartTask(Introduce()); });
}

// Pads see more of the scene's upper and lower parts, so the background has to reach further.
void WriteController::FitScreen() const {
  Camera* camera = Camera::Main();
  Object* background = FindObject("bg");
  if (!camera) return;
  if (camera->Aspect() < 1.76f) {
    if (background) background->SetLocalScale({1.2f, 1.8f, 1});
    camera->size = 4.8f;
    camera->object->SetPosition({0, 0.25f, -10});
  } else if (camera->Aspect() > 1.7777778f && background) {
    background->SetLocalScale({1.02f, 1, 1});
  }
}

AudioSource* WriteController::Voice() const { return setting ? setting->player1.get() : nullptr; }

// "Watch how it is written", then "now you".
Task WriteController::Introduce() {
  auto* hints = FindFirst<HintAudioClip>();
  for (int hint : {0, 2}) {
    Asset<Clip> clip = hints ? hints->GetAudioClip(hint) : nullptr;
    if (AudioSource* voice = Voice(); voice && clip) voice->Play(clip);
    co_await Seconds{LengthOf(clip) + (hint == 0 ? 0.5 : 0)};
  }
  canTouch = true;
  if (gesture) gesture->InitPathMove(0);
}

void WriteController::SetPath(int number) {
  painter->brushScale = penScale;
  std::vector<Vec2> nodes = TweenPath::GetPath(std::to_string(number)).value_or(std::vector<Vec2>());
  bool level = number <= int(stepTypes.size()) && stepTypes[size_t(number - 1)] == EnumStepType::Horizontal;
  follower = StrokeFollower(nodes, level);
  if (ob) ob->SetPosition(follower.Tip());
  if (end_ob && !nodes.empty()) end_ob->SetPosition(nodes.back());
  ResetTrail();
  After(
      0.6,
      [this] {
        if (auto* line = trail ? trail->Get<Trail>() : nullptr) line->order = 2, line->seconds = 0.6f;
      },
      this);
  if (dBAccess && dBAccess->dataCache())
    proChecker->checkData = dBAccess->dataCache()->GetPainterCheckData(number - 1);
  proChecker->Reset();
  if (areaCache)
    if (auto* area = areaCache->GetPolygonCollider2D(number - 1)) area->SetEnabled(true);
}

void WriteController::Update() {
  if (skipLevel) return;
  if (!Pointer::IsDown()) return LetGo();
  if (stroke == Stroke::Waits && canTouch && TouchesStart()) BeginStroke();
  if (stroke == Stroke::IsWritten) FollowFinger();
}

bool WriteController::TouchesStart() const {
  return !Pointer::IsOverUi() && Shapes::At(Pointer::World(), {.ending = "TouchPoint"});
}

void WriteController::BeginStroke() {
  if (writeEvent) writeEvent(true);
  if (AudioSource* voice = Voice()) voice->Play(audioCache->GetAudioClip(step));
  if (gesture) gesture->Drawing();
  stroke = Stroke::IsWritten;
  fingerAt = Pointer::World();
  Ink(follower.Tip());
}

void WriteController::FollowFinger() {
  std::vector<Vec2> way;
  Vec2 now = Pointer::World();
  follower.Follow(fingerAt, now, way);
  fingerAt = now;
  for (Vec2 at : way) Ink(at);
  if (ob) ob->SetPosition(follower.Tip());
  if (trail) trail->SetPosition(follower.Tip());
  if (follower.IsAtEnd()) EndStroke();
}

void WriteController::Ink(Vec2 at) {
  painter->DrawAt(at);
  proChecker->DrawAt(at);
}

void WriteController::LetGo() {
  if (stroke == Stroke::Ended) return HandOver();
  if (stroke != Stroke::IsWritten) return;
  painter->EndDraw();
  proChecker->EndDraw();
  if (proChecker->Progress() > 0) StartTask(WriteRest());
  else TryAgain();
}

void WriteController::TryAgain() {
  if (writeEvent) writeEvent(false);
  painter->renderTexture->Restore(written);
  stroke = Stroke::Waits;
  SetPath(m_currentPath);
  if (gesture) gesture->InitPathMove(0);
}

// Along the whole stroke from its start, with a wide brush.
Task WriteController::WriteRest() {
  stroke = Stroke::WritesItself;
  canTouch = false;
  painter->brushScale = penScale * WideBrush;
  auto nodes = follower.Nodes();
  for (double since = 0; since < RestSeconds; since += Time::Delta()) {
    Vec2 at = PointOnPath(nodes, float(since / RestSeconds));
    painter->DrawAt(at);
    if (ob) ob->SetPosition(at);
    co_await NextFrame{};
  }
  canTouch = true;
  EndStroke();
  co_await Seconds{0.02};
  if (stroke == Stroke::Ended) HandOver();
}

void WriteController::EndStroke() {
  stroke = Stroke::Ended;
  if (writeEvent) writeEvent(false);
  canTouch = false;
  if (ob) ob->SetPosition(follower.Nodes().back());
  if (areaCache)
    if (auto* area = areaCache->GetPolygonCollider2D(m_currentPath - 1)) area->SetEnabled(false);
  painter->EndDraw();
  proChecker->EndDraw();
  if (auto& picture = painter->sourceTex)
    painter->renderTexture->Add(*picture);  // the places that the pen missed
  written = painter->renderTexture->Save();
  if (m_currentPath >= m_totalPath) HandOver();
}

void WriteController::HandOver() {
  stroke = Stroke::Waits;
  isFinish = true;
  strokeWritten.Raise(m_currentPath);
  bool last = m_currentPath >= m_totalPath;
  if (last) {
    if (end_ob) end_ob->SetActive(false);
    ShowPen(false);
  } else {
    SetPath(++m_currentPath);
  }
  ++step;
  // It may begin the next round.
  if (setting) setting->PlayAnim(threeTimesCount - 1);
  if (!last) After(ShowSeconds, [this] { PrepareNext(); }, this);
}

void WriteController::PrepareNext() {
  painter->sourceTex = textureCache->GetSprite(m_currentPath - 1);
  canTouch = true;
  isFinish = false;
  if (gesture) gesture->NextPath();
}

void WriteController::ShowPen(bool shown) {
  if (auto* view = ob ? ob->Get<SpriteView>() : nullptr) view->SetEnabled(shown);
}

void WriteController::ResetGame() {
  painter->ResetCanvas();
  written = painter->renderTexture->Save();
  step = 0;
  m_currentPath = 1;
  ++threeTimesCount;
  painter->sourceTex = textureCache->GetSprite(0);
  isFinish = false;
  strokeWritten.Raise(0);
  if (auto* steps = FindFirst<LineStep>()) steps->ResetStep();
  SetPath(1);
  auto* hints = FindFirst<HintAudioClip>();
  Asset<Clip> again = hints ? hints->GetAudioClip(1) : nullptr;
  if (AudioSource* voice = Voice(); voice && again) voice->Play(again);
  After(
      LengthOf(again),
      [this] {
        canTouch = true;
        if (gesture) gesture->ResetStep();
      },
      this);
}

void WriteController::ResetTrail() {
  if (!trail) return;
  if (auto* line = trail->Get<Trail>()) {
    line->order = -3;
    line->Clear();
  }
  trail->SetPosition(follower.Tip());
}

}  // namespace sprout
