#include "writing/characters/WriteController.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Line.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Pointer.h"
#include "platform/MsgConst.h"
#include "writing/characters/FingerGesture.h"
#include "writing/characters/GoodsSelection.h"
#include "writing/characters/LineStep.h"
#include "writing/characters/OtherSetting.h"
#include "writing/characters/SceneCaches.h"
#include "writing/painter/InkPainter.h"
#include "writing/tracing/DrawPath.h"

namespace sprout {

DESCRIBE(WriteController, Base(PathGame), Order(-50), Field(stepTypes), Field(isFinish),
         Field(threeTimesCount), Method(ResetGame), Method(ResetTrail), Method(Pause), Method(IsTouched),
         Method(Step));

namespace {
constexpr float WideBrush = 5;  // how much wider the brush is when the game completes a stroke by itself
constexpr float RestSeconds = 0.15f;  // how long the game takes to complete a stroke by itself
constexpr double ShowSeconds = 0.41;  // how long a finished stroke is shown before the next one begins
constexpr float PathSpeed = 2, AutoFindShare = 0.4f;

Object* CreateTrigger(const char* name) {
  Object* made = Object::Create(name);
  auto* circle = made->Add<HitCircle>();
  circle->radius = 0.25f;
  circle->trigger = true;
  return made;
}
}  // namespace

void WriteController::Start() {
  if (!FitPad({1.2f, 1.8f, 1}) && Camera::Main() && Ref(Camera::Main())->Aspect() > 1.7777778f)
    if (Object* background = FindObject("bg")) background->SetLocalScale({1.02f, 1, 1});
  m_trail = FindObject("Trail");
  m_traceObj = CreateTrigger("traceObj");
  InitGameStatus();
  levelOver = Bus::Listen(MsgConst::ShowingLevelOver, [this] { Pause(); });
  auto* steps = FindFirst<LineStep>();
  if (!steps) return (void)StartTask(Introduce());
  hasPieces = steps->itemReplace != nullptr;
  steps->SetCallBack([this] { OnLineStep(); });
  steps->PlayStepAnimation([this] { StartTask(Introduce()); });
}

void WriteController::InitGameStatus() {
  FindParts();
  m_totalPath = audioCache->Count();
  ori_paint_size = painter->brushScale;
  painter->sourceTex = textureCache->Item(0);
  painter->Init();
  temp_texture = painter->renderTexture->Save();
  SetPath("1", PathSpeed);
}

// Plays the spoken instructions "watch how it is written" and "now you", and then lets the child begin.
Task WriteController::Introduce() {
  co_await Seconds{SayHint(0) + 0.5};
  co_await Seconds{SayHint(2)};
  canTouch = true;
  if (gesture && !skipLevel) gesture->InitPathMove(0);
}

double WriteController::SayHint(int index) const {
  auto* hints = FindFirst<HintAudioClip>();
  Asset<Clip> clip = hints ? hints->Item(index) : nullptr;
  if (clip && setting && setting->player1) setting->player1->Play(clip);
  return LengthOf(clip);
}

void WriteController::OnLineStep() {
  auto* goods = FindFirst<GoodsSelection>();
  int reported = goods && goods->threeTimes ? threeTimesCount - 1 : step;
  ++step;
  if (setting) setting->PlayAnim(reported);
}

void WriteController::SetPath(const std::string& value, float speed) {
  int index = std::stoi(value) - 1;
  painter->brushScale = ori_paint_size;
  follower = StrokeFollower(TakePath(value, speed), EntryOf(stepTypes, index) == EnumStepType::Horizontal);
  m_traceObj->SetPosition(follower.Tip());
  ResetTrail();
  auto showTrail = [this] {
    auto* line = m_trail ? m_trail->Get<Trail>() : nullptr;
    if (!line) return;
    line->order = 2;
    line->seconds = 0.6f;
  };
  After(0.6, showTrail, this);
  LoadCheckData(index);
  EnableArea(index, true);
  AutoFindingEvent();
}

void WriteController::Update() {
  if (skipLevel) return;
  NoteFinger();
  if (!finger.empty()) Touched();
  if (!Pointer::IsDown()) HeldUp();
}

// Returns true while the game completes a stroke by itself or prepares the next one. The finger's positions
// are kept meanwhile, so that the pen can catch up with a quick child.
bool WriteController::IsBetweenStrokes() const {
  return stroke == Stroke::WritesItself || (stroke == Stroke::Waits && isFinish);
}

void WriteController::NoteFinger() {
  if (Pointer::WentDown()) finger.clear();
  if (Pointer::WentDownOnWorld()) finger = {PressPoint()};
  if (finger.empty() || !(Pointer::IsDown() || Pointer::WentUp())) return;
  if (!canTouch && !IsBetweenStrokes()) finger.clear();
  finger.push_back(GetMousePos());
}

void WriteController::Touched() {
  if (stroke == Stroke::Waits && canTouch && FindStart()) BeginStroke();
  if (stroke == Stroke::IsWritten) FollowFinger();
}

// Drops the finger's positions from before it touched the pen's tip. Returns false if it hasn't touched the
// tip yet.
bool WriteController::FindStart() {
  auto isStart = [](Vec2 place) { return Shapes::At(place, {.ending = "TouchPoint"}) != nullptr; };
  auto start = std::ranges::find_if(finger, isStart);
  bool isFound = start != finger.end();
  finger.erase(finger.begin(), isFound ? start : finger.end() - 1);
  return isFound;
}

void WriteController::BeginStroke() {
  if (writeEvent) writeEvent(true);
  Say(m_currentPath - 1);
  if (gesture) gesture->Drawing();
  stroke = Stroke::IsWritten;
  began = finger.front();
  LeadPen(follower.Tip());
}

void WriteController::FollowFinger() {
  std::vector<Vec2> way;
  int passed = Step();
  for (size_t i = 1; i < finger.size(); ++i) follower.Follow(finger[i - 1], finger[i], way);
  finger = {finger.back()};
  for (Vec2 place : way) {
    LeadPen(place);
    proChecker->DrawAt(place);
  }
  if (Step() > passed) LogInfo("next point");
  if (follower.IsAtEnd() && HasWritten(follower.Nodes(), began, finger.back(), false)) NextPath();
}

void WriteController::LeadPen(Vec2 place) {
  painter->DrawAt(place);
  MoveTip(place);
  m_traceObj->SetPosition(place);
}

void WriteController::HeldUp() {
  if (!IsBetweenStrokes()) finger.clear();
  if (stroke == Stroke::Ended) return UpdateStatus();
  if (stroke != Stroke::IsWritten) return;
  LogInfo("抬起，但是cantouch是: {}", canTouch);
  painter->EndDraw();
  proChecker->EndDraw();
  if (!HasWritten(follower.Nodes(), began, GetMousePos(), true) || !CheckLastTwoPoint()) TryAgain();
}

void WriteController::TryAgain() {
  if (writeEvent) writeEvent(false);
  painter->renderTexture->Restore(temp_texture);
  stroke = Stroke::Waits;
  // The stroke isn't complete, even if all its collectable pictures have flown off: a dab at the start can
  // touch all of them.
  isFinish = false;
  SetPath(std::to_string(m_currentPath), PathSpeed);
  if (gesture) gesture->InitPathMove(0);
}

// If the child has covered a part of the stroke, writes the whole stroke with a wide brush.
bool WriteController::CheckLastTwoPoint() {
  if (proChecker->Progress() <= 0) return false;
  painter->brushScale = ori_paint_size * WideBrush;
  MoveTip(follower.Nodes().front());
  ResetTrail();
  StartTask(WriteRest(follower.Nodes(), RestSeconds));
  return true;
}

void WriteController::AutoFindingEvent() {
  autoFindEvent = [this](Action call) {
    if (stroke == Stroke::IsWritten && proChecker->Progress() > AutoFindShare) AutoFinding();
    else if (call) call();
  };
}

// Writes the rest of the stroke, from the pen's position on.
void WriteController::AutoFinding() {
  auto rest = follower.Rest();
  rest.front() = follower.Tip();
  StartTask(WriteRest(rest, PathLength(rest) / m_speed));
}

Task WriteController::WriteRest(std::vector<Vec2> way, float seconds) {
  stroke = Stroke::WritesItself;
  finger.clear();
  for (float since = 0; since < seconds; since += Time::Delta()) {
    LeadPen(PointOnPath(way, since / seconds));
    co_await NextFrame{};
  }
  NextPath();
  if (stroke != Stroke::Ended) co_return;  // without a next stroke, the character is complete
  stroke = Stroke::WritesItself;
  co_await Seconds{0.02};
  UpdateStatus();
}

void WriteController::NextPath() {
  stroke = Stroke::Ended;
  if (writeEvent) writeEvent(false);
  canTouch = false;
  LogInfo("加载下一笔");
  if (!follower.Nodes().empty()) MoveTip(follower.Nodes().back());
  EnableTip(false);
  EnableArea(m_currentPath - 1, false);
  painter->EndDraw();
  proChecker->EndDraw();
  FixedShader();
  temp_texture = painter->renderTexture->Save();
  if (m_currentPath >= m_totalPath) UpdateStatus();
}

// Reveals the parts of the stroke that the pen has missed. An invisible object then moves along the whole
// stroke, so that the collectable pictures that are left on it fly off, too.
void WriteController::FixedShader() {
  if (auto& picture = painter->sourceTex) painter->renderTexture->Add(*picture);
  Object* fixedObj = CreateTrigger("fixedObj");
  fixedObj->SetPosition(follower.Nodes().empty() ? Vec2{} : follower.Nodes().front());
  MoveAlong(fixedObj, follower.Nodes(), {.time = 0.04f, .ease = Ease::Linear});
  Destroy(fixedObj, ShowSeconds);
}

void WriteController::UpdateStatus() {
  stroke = Stroke::Waits;
  isFinish = true;
  strokeWritten.Raise(m_currentPath);
  if (m_currentPath < m_totalPath) {
    SetPath(std::to_string(++m_currentPath), PathSpeed);
    After(ShowSeconds, [this] { NextTexture(); }, this);
  } else {
    if (end_ob) end_ob->SetActive(false);
    if (auto* view = ob ? ob->Get<SpriteView>() : nullptr) view->SetEnabled(false);
    LogInfo("game set");
  }
  if (hasPieces) return;
  ++step;
  // PlayAnim may start the character again before it returns, so nothing may follow it here.
  if (setting) setting->PlayAnim(threeTimesCount - 1);
}

void WriteController::NextTexture() {
  painter->sourceTex = textureCache->Item(m_currentPath - 1);
  canTouch = true;
  EnableTip(true);
  isFinish = false;
  if (gesture && !skipLevel) gesture->NextPath();
}

void WriteController::EnableTip(bool on) const {
  if (auto* shape = ob ? ob->Get<HitCircle>() : nullptr) shape->SetEnabled(on);
}

void WriteController::ResetGame() {
  painter->EndDraw();
  painter->ResetCanvas();
  temp_texture = painter->renderTexture->Save();
  painter->sourceTex = textureCache->Item(0);
  stroke = Stroke::Waits;
  canTouch = isFinish = false;
  step = 0;
  m_currentPath = 1;
  ++threeTimesCount;
  if (auto* steps = FindFirst<LineStep>()) steps->ResetStep();
  strokeWritten.Raise(0);
  SetPath("1", PathSpeed);
  auto begin = [this] {
    canTouch = true;
    EnableTip(true);
    if (gesture && !skipLevel) gesture->ResetStep();
  };
  After(SayHint(1), begin, this);
}

void WriteController::Pause() {
  skipLevel = true;
  if (gesture) gesture->Drawing();
}

void WriteController::ResetTrail() {
  if (!m_trail) return;
  if (auto* line = m_trail->Get<Trail>()) {
    line->order = -3;
    line->seconds = 0;
    line->Clear();
  }
  if (ob) m_trail->SetPosition(ob->Position());
}

}  // namespace sprout
