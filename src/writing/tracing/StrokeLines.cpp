/*
 * Draws a stroke as a demonstration, as a guide and as the line that grows under the finger.
 * DrawTipsLine and DrawTouchLine both report to GameController::DrawReadyLine, with true once the
 * demonstration is over and with false once the child's line has reached the last node. In
 * DrawTouchLine, m_Count is the number of nodes reached so far, whether the finger or the timer of
 * DrawStart adds them.
 */
#include "writing/tracing/StrokeLines.h"

#include "engine/core/Clock.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/physics/HitShapes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Pointer.h"
#include "writing/tracing/DrawPath.h"
#include "writing/tracing/GameController.h"
#include "writing/tracing/LetterWriteHelper.h"
#include "writing/tracing/WriteControlBehaviour.h"

namespace sprout {

DESCRIBE(DrawTipsLine, Alias(WriteGame.DrawTipsLine), Field(TipsPath), Field(m_DotSize),
         Method(StartDrawLine));
DESCRIBE(DrawReadyLine, Alias(WriteGame.DrawReadyLine), Field(m_Path), Method(DrawStart), Method(DrawEnd),
         Method(Redraw));
DESCRIBE(DrawTouchLine, Alias(WriteGame.DrawTouchLine), Order(-1), Field(m_TweenPath), Field(m_RectSize),
         Field(m_StartSkipPoint), Field(m_SkipSize), Method(DrawStart), Method(Redraw));

void DrawTipsLine::StartDrawLine(TweenPath* tipsPath) {
  TipsPath = tipsPath;
  if (TracingProfile::Present().IsNewWriteVersion()) m_DotSize = NewWriteVersionScale;
  auto drawPath = GetDrawPath(tipsPath->WorldPoints());
  if (drawPath.empty()) return LogError("{}: the stroke has no nodes", object->Path());
  CreateMarker("Prefabs/Write/WriteStart", drawPath.front());
  StartTask(Draw(std::move(drawPath)));
}

Task DrawTipsLine::Draw(std::vector<Vec2> drawPath) {
  co_await Seconds{0.5};
  Ref<Object> head = CreateMarker("Prefabs/Write/WriteEnd", drawPath.front());
  auto lead = [head](Vec2 from, Vec2 to) {
    if (!head) return;
    head->SetPosition(to);
    // A step upwards gives 90 - 90 = 0 degrees and a step to the right gives -90, so the arrow has
    // to point up when it isn't rotated. A step without length has no direction and keeps the last
    // rotation.
    if (from != to)
      head->SetRotation(std::atan2(to.y - from.y, to.x - from.x) * 180 / std::numbers::pi_v<float> - 90);
  };
  co_await GrowLine(object->Get<Line>(), drawPath, TipLineSpeed(TipsPath->nodeCount), lead);
  GameController::_instance->DrawReadyLine(true, drawPath.front());
}

Object* DrawTipsLine::CreateMarker(const char* path, Vec2 place) const {
  Object* marker = Create(path);
  if (!marker) return nullptr;
  marker->SetPosition(place);
  marker->SetLocalScale(m_DotSize);
  return marker;
}

void DrawReadyLine::Awake() {
  if (!m_Path) LogError("{}: the path is null", object->Path());
}

void DrawReadyLine::DrawStart() { Append(2); }
// After DrawStart, a stroke of 20 nodes has m_CurrentIndex 2, and Append limits 2 + 32767 to 20.
// The largest int would overflow in that sum.
void DrawReadyLine::DrawEnd() { Append(INT16_MAX); }

void DrawReadyLine::Append(int count) {
  if (!m_Path) return;
  int end = std::min(m_CurrentIndex + count, int(m_Path->nodes.size()));
  for (; m_CurrentIndex < end; ++m_CurrentIndex)
    object->Get<Line>()->SetPoint(m_CurrentIndex, m_Path->nodes[m_CurrentIndex]);
}

void DrawReadyLine::Redraw() {
  object->Get<Line>()->SetCount(0);
  m_CurrentIndex = 0;
}

void DrawReadyLine::ShowMark(const char* child, bool shown) {
  if (Object* mark = object->Child(child)) mark->SetActive(shown);
}

void DrawTouchLine::Start() {
  auto* demonstration = FindFirst<WriteControlBehaviour>();
  if (!demonstration) return;
  wrongToneClip = demonstration->m_WrongToneClip;
  UrgeOnToneClip = demonstration->m_UrgeOnToneClip;
}

void DrawTouchLine::Init(bool isTouchEnabled) {
  m_IsTouchEnabled = isTouchEnabled;
  m_Count = 0;
}

void DrawTouchLine::Update() {
  // This comes before the check of m_IsTouchEnabled, which is false while the line shrinks.
  // EndClearing turns it on, so a press in this frame still counts.
  if (clearing.IsRunning() && GameController::_instance->IsTouchEnabled) EndClearing();
  if (!m_IsTouchEnabled) return;
  if (Pointer::WentDown() && Shapes::DeepAt(Pointer::World(), {.tag = "Player"})) IsTouchPlayer = true;
  bool released = Pointer::WentUp();
  if (!Pointer::IsDown() && !released) return;

  GameController& game = *GameController::_instance;
  if (m_Count < NodeCount() && game.IsTouchEnabled) {
    // The line also follows the last movement of a finger that was just lifted.
    FollowFinger();
    // If the finger is still down, a line that has just reached the last node is handled in the
    // next frame.
    if (!released) return;
  }
  if (m_Count >= NodeCount()) {
    m_IsTouchEnabled = false;
    game.DrawReadyLine(false, {});
  } else if (released) {
    // PlayTones reads IsTouchPlayer and m_Count, so it has to run before they are reset.
    PlayTones();
    m_IsTouchEnabled = false;
    clearing = StartTask(ClearDrawLine());
  } else {
    return;
  }
  IsTouchPlayer = false;
  finger.reset();
}

void DrawTouchLine::FollowFinger() {
  Vec2 now = Pointer::World();
  if (Pointer::WentDown()) finger = PressPoint();
  for (Vec2 step : FingerSteps(finger.value_or(now), now)) GetTouchContainsPoint(step);
  finger = now;
}

bool DrawTouchLine::GetTouchContainsPoint(Vec2 touchPoint, bool isDrawLine) {
  Box rectangle = Box::Around(touchPoint - m_RectSize / 2, touchPoint + m_RectSize / 2);
  if (!isDrawLine) return NodesInReach(m_TweenPath->nodes, std::max(m_Count - 1, 0), rectangle) > 0;
  // DrawLine may add several nodes in one call, so the loop compares m_Count with the target
  // instead of counting calls.
  int end = m_Count + NodesInReach(m_TweenPath->nodes, m_Count, rectangle);
  while (m_Count < end) DrawLine();
  return false;
}

void DrawTouchLine::DrawLine() {
  Line& line = *object->Get<Line>();
  // With m_StartSkipPoint 5 and m_SkipSize 3, the call that finds 5 points in the line adds nodes
  // 5, 6 and 7, and m_Count becomes 8. A start of 0 turns skipping off.
  bool skips = m_StartSkipPoint != 0 && std::ssize(line.points.get()) == m_StartSkipPoint && m_SkipSize >= 1;
  for (int end = std::min(m_Count + (skips ? m_SkipSize : 1), NodeCount()); m_Count < end; ++m_Count) {
    // Cuts off leftover points first: ClearDrawLine can end with one point still in the line
    // although m_Count is back at 0.
    line.SetCount(m_Count);
    line.AddPoint(m_TweenPath->nodes[m_Count]);
  }
}

Task DrawTouchLine::ClearDrawLine() {
  for (int count = m_Count - 1; count >= 1; --count) {
    // The skipped part vanishes at once, as it appeared: with a start of 5 and a size of 3, the
    // counts 7 and 6 are passed over and the line goes from 8 points to 5.
    int intoSkip = count - m_StartSkipPoint;
    if (intoSkip > 0 && intoSkip < m_SkipSize) continue;
    object->Get<Line>()->SetCount(count);
    co_await NextFrame{};
  }
  Init(true);
}

// Removes the line at once if the child grabs the dragged animal again while the line is still shrinking.
void DrawTouchLine::EndClearing() {
  // Otherwise the task would go on cutting the line that the child is now drawing.
  clearing.Stop();
  object->Get<Line>()->SetCount(0);
  Init(true);
}

// Plays a sound after a failed attempt. If another one failed less than ten seconds before, an encouragement
// follows.
void DrawTouchLine::PlayTones() {
  if (!IsNewVersion || !IsTouchPlayer || m_Count < 2) return;
  auto& helper = LetterWriteHelper::GetInstance();
  Vec3 audioTransform = GameController::SoundPoint();
  helper.PlayAudio(this, wrongToneClip, audioTransform);
  // After a failure at second 100, one at 107 plays the encouragement and starts the count afresh,
  // while one at 112 only becomes the new first failure.
  if (m_WrongTime == 1 && helper.GetSubSeconds(currentTime, Clock::Unix()) < 10) {
    helper.PlayAudio(this, UrgeOnToneClip, audioTransform);
    m_WrongTime = 0;
    return;
  }
  currentTime = Clock::Unix();
  m_WrongTime = 1;
}

// Turns off the finger, so that only the timer extends the line. For 10 nodes without a skip,
// ticks 1 to 10 add them, and tick 11 cancels the timer in Draw.
int DrawTouchLine::DrawStart(float time) {
  Init(false);
  drawing.Cancel();
  drawing = Every(time, [this] { Draw(); }, this);
  return NodeCount();
}

void DrawTouchLine::Draw() {
  if (m_Count < NodeCount()) DrawLine();
  else drawing.Cancel();
}

void DrawTouchLine::Redraw(bool isFirst) {
  object->Get<Line>()->SetCount(0);
  m_Count = 0;
  if (isFirst) m_IsTouchEnabled = true;
}

}  // namespace sprout
