/*
 * Runs the dragging game from path to path. Update passes the finger's movement to a
 * StrokeFollower, which yields the places to rub off and the new tip. A finished path is reported
 * and replaced by the next one only when the finger is lifted, except for the last, which is
 * reported at once. While a path is half done, tweenPath holds a shortened copy for the
 * demonstration, so its full nodes must be put back before the path changes.
 */
#include "writing/characters/Movement.h"

#include "engine/draw/Line.h"
#include "engine/ui/Pointer.h"
#include "ui/animation/TweenPath.h"
#include "writing/characters/FingerGesture.h"
#include "writing/characters/OtherSetting.h"
#include "writing/characters/SceneCaches.h"
#include "writing/painter/InkPainter.h"
#include "writing/tracing/DrawPath.h"

namespace sprout {

// Starts after FingerGesture (order 0), because this component starts the demonstration.
DESCRIBE(Movement, Base(PathGame), Order(1), Field(cookie), Field(m_totalPath), Field(reach), Method(Step),
         Method(ResetGame));
DESCRIBE(TweenPathCutOff, Method(CutOff));

namespace {
constexpr float PathSpeed = 2;
}

void Movement::Start() {
  FitPad({1, 1.8f, 1});
  m_trail = FindObject("Trail");
  InitGameStatus();
}

void Movement::InitGameStatus() {
  FindParts();
  if (cookie) painter->sourceTex = cookie;
  painter->Init();
  if (!isGuide) canTouch = true;
  SetPath("1", PathSpeed);
  if (!setting) return;
  // Called for another practice round. It looks up ResetStatus only then, so the reward may set
  // that function after this line has run.
  setting->ResetController = [self = Ref(this)] {
    self->ResetGame();
    self->setting->ResetStatus();
  };
}

// Begins the stroke with the path `value`. If the scene has a picture for each stroke, the star that the
// child drags uncovers only this stroke; otherwise it uncovers everything that it touches.
void Movement::SetPath(const std::string& value, float speed) {
  auto* star = ob->Get<HitCircle>();
  // The star's radius in world units, so a scaled star keeps its visible grip.
  float grip = star ? star->radius * ob->Scale().x : 0;
  follower = StrokeFollower(TakePath(value, speed),
                            {.followsX = false, .fingerPasses = true, .reach = reach, .grip = grip});
  if (auto* trail = m_trail ? m_trail->Get<Trail>() : nullptr) trail->Clear();
  // Path names count from 1, the cached pictures from 0: path "1" uses picture 0.
  if (textureCache) painter->mask = textureCache->Item(std::stoi(value) - 1);
  if (gesture) gesture->InitPathMove(0);
}

void Movement::Update() {
  // Runs before the release check, so a path that ends in the very frame of the release is still
  // followed by the next one in that frame.
  if (!follower.IsAtEnd()) Touched();
  if (!Pointer::WentUp()) return;
  m_prePos.reset();
  if (!std::exchange(waitsForRelease, false)) return;
  LogInfo("加载下一个Path");
  UpdateStatus();
  SetPath(std::to_string(++m_currentPath), PathSpeed);
}

void Movement::Touched() {
  if (Pointer::WentDownOnWorld() && canTouch) {
    if (gesture) gesture->Drawing();
    m_prePos = PressPoint();
  }
  if (!m_prePos) return;
  std::vector<Vec2> way;
  if (*m_prePos != GetMousePos()) follower.Follow(*m_prePos, GetMousePos(), way);
  m_prePos = GetMousePos();
  if (!way.empty()) painter->DrawAt(ob->Position());
  for (Vec2 place : way) painter->DrawAt(place);
  MoveTip(follower.Tip());
  // Returns before the release code below, which would shorten a path that is already finished.
  if (follower.IsAtEnd()) return EndPath();
  if (!Pointer::WentUp()) return;
  follower.CutOffTweenNode();
  ShowRest();
  painter->EndDraw();
  if (gesture) gesture->InitPathMove(0);
}

// Removes the finished part of the path, so that the demonstration starts where the child let go of the
// dragged star.
void Movement::ShowRest() {
  // Saves the nodes only at the first release on a path. At a second release tweenPath is already
  // shortened, and saving it would lose the beginning.
  if (cacheTweenPath.empty()) cacheTweenPath = tweenPath->nodes;
  auto rest = follower.Rest();
  tweenPath->nodes.assign(rest.begin(), rest.end());
  tweenPath->nodeCount = int(rest.size());
}

void Movement::PutCacheTweenPathBack() {
  if (cacheTweenPath.empty()) return;
  // The exchange empties the cache, so that ShowRest can save the nodes of the next path.
  tweenPath->nodes = std::exchange(cacheTweenPath, {});
  tweenPath->nodeCount = int(tweenPath->nodes.size());
}

void Movement::EndPath() {
  StopTween();
  PutCacheTweenPathBack();
  painter->DrawAt(follower.Nodes().back());
  painter->EndDraw();
  MoveTip(follower.Nodes().back());
  // With two paths, the end of path 1 waits for the release, while the end of path 2 goes straight
  // to UpdateStatus.
  waitsForRelease = m_currentPath < m_totalPath;
  if (waitsForRelease) return;
  LogInfo("game set");
  UpdateStatus();
}

void Movement::UpdateStatus() {
  // Listeners get the stroke's number from 1, the reward its index from 0.
  strokeWritten.Raise(m_currentPath);
  if (setting) setting->PlayAnim(m_currentPath - 1);
  if (!gesture) return;
  gesture->NextPath();
  gesture->PlayStarEffect(ob->Position());
}

void Movement::ResetGame() {
  PutCacheTweenPathBack();
  painter->SetErase(false);
  painter->ShowScribbleComplete();
  painter->SetErase(true);
  m_currentPath = 1;
  waitsForRelease = false;
  m_prePos.reset();
  if (gesture) gesture->ResetStep();
  SetPath("1", PathSpeed);
  strokeWritten.Raise(0);
}

// For the position (0, 0), a node at (0.5, 0) moves there and one at (1, 0) stays. Several nodes
// may end up on the same point.
void TweenPathCutOff::CutOff(TweenPath* path, Vec2 position) const {
  for (Vec3& node : path->nodes)
    if (Distance(node, position) < 0.8f) node = position;
}

}  // namespace sprout
