/*
 * Moves a finger along the current stroke's path in a loop, and can also sweep it along that path
 * at high speed to ink the canvas. `step` selects the path for the movements and the markers
 * alike. The loop is a coroutine that starts tweens, so interrupting it means stopping both the
 * task and the finger's tweens. `Start` has to run first, because it finds the markers, the hand
 * and the star.
 */
#include "writing/characters/FingerGesture.h"

#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "engine/skeleton/Armature.h"
#include "ui/animation/TweenPath.h"
#include "writing/characters/BakingMaterial.h"
#include "writing/characters/Items.h"

namespace sprout {

DESCRIBE(ParamArgs, Field(speed), Field(name));
DESCRIBE(FingerGesture, Field(finger), Field(paths), Field(playOnStart), Field(step), Field(touch_start),
         Field(touch_end), Method(InitPathMove), Method(Drawing), Method(NextPath), Method(ResetStep),
         Method(E_Star), Method(GetPathNames), Method(GetPathSpeed), Method(SetBaking),
         Method(LoadDragonBones));

void FingerGesture::Start() {
  if (!touch_start) touch_start = FindObject("touch_start");
  if (!touch_end) touch_end = FindObject("touch_end");
  touch_temp = Object::Create("touch_temp");
  touch_temp->Add<HitBox>()->size = Vec2{0.8f, 0.8f};
  touch_temp->SetActive(false);
  itemManager = FindFirst<ItemManager>();
  guide_finger = FindObject("guide");
  if (guide_finger && finger) {
    // As a child of `finger`, the hand is carried along the path.
    guide_finger->SetParent(finger);
    guide_finger->SetLocalPosition({});
    guide_finger->SetLocalScale({0.5f, 0.5f, 1});
    figure = guide_finger->Get<Armature>();
  }
  star = FindObject("star");
  if (star) {
    // The star follows the end marker from stroke to stroke, which gives `PlayStarEffect()` its
    // position.
    if (touch_end) star->SetParent(touch_end);
    star->SetActive(false);
  }
  if (finger)
    if (auto* view = finger->Get<SpriteView>()) view->SetEnabled(false);
  // Comes last, because `InitPathMove` places the markers that are looked up above.
  if (playOnStart) InitPathMove();
  else if (finger) finger->SetActive(false);
}

std::vector<Vec2> FingerGesture::Way() const {
  // An index outside `paths` gives an empty path here, whereas `GetPathNames` would throw.
  if (step < 0 || step >= int(paths.size())) return {};
  return TweenPath::GetFlatPath(GetPathNames(step));
}
// The lower limit keeps a speed of zero or less from giving a glide that never ends.
float FingerGesture::Speed() const { return std::max(0.1f, GetPathSpeed(step)); }

Vec2 FingerGesture::GetStartPosition() const {
  auto way = Way();
  return way.empty() ? Vec2{} : way.front();
}
Vec2 FingerGesture::GetEndPosition() const {
  auto way = Way();
  return way.empty() ? Vec2{} : way.back();
}

void FingerGesture::ResetTouch() {
  if (touch_start) touch_start->SetPosition(GetStartPosition());
  if (touch_end) touch_end->SetPosition(GetEndPosition());
}

void FingerGesture::InitPathMove(int) {
  // Stopped first, so that two loops never move the finger at once.
  demonstration.Stop();
  if (!finger || Way().empty()) return;
  StopTweens(finger);
  finger->SetActive(true);
  finger->SetPosition(GetStartPosition());
  ResetTouch();
  demonstration = StartTask(Demonstrate());
}

Task FingerGesture::Demonstrate() {
  co_await Seconds{0.02};
  while (finger) {
    auto way = Way();
    if (way.empty()) co_return;
    finger->SetPosition(way.front());
    if (figure) co_await Seconds{figure->Play("1").duration};
    Tween glide = MoveAlong(finger, way, {.speed = Speed(), .ease = Ease::Linear});
    // A path of 4 units at speed 2 keeps the task waiting here for 2 seconds.
    co_await Seconds{glide.Duration()};
    // Without a hand there is no animation to wait for, but the loop still yields a frame in each
    // round.
    if (figure) co_await Seconds{figure->Play("2").duration};
    else co_await NextFrame{};
  }
}

void FingerGesture::Drawing() {
  demonstration.Stop();
  if (!finger) return;
  StopTweens(finger);
  finger->SetActive(false);
}

void FingerGesture::NextPath() {
  // The cast comes before the subtraction, because an unsigned size of 0 would wrap round. As an
  // int it gives -1, and an empty list returns here.
  if (step >= int(paths.size()) - 1) return;
  ++step;
  if (itemManager) itemManager->Next();
  InitPathMove();
}

void FingerGesture::ResetStep() {
  step = 0;
  InitPathMove();
}

void FingerGesture::PlayStarEffect() {
  if (star) PlayStarEffect(star->Position());
}
void FingerGesture::PlayStarEffect(Vec2 pos) {
  if (!star) return;
  star->SetActive(true);
  star->SetPosition(pos);
  if (auto* burst = star->Get<Armature>()) burst->Play("1", 1);
}

void FingerGesture::SetBaking(BakingMaterial* bakingMaterial, Action callBack) {
  demonstration.Stop();
  StopTweens(finger);
  finger->SetActive(true);
  finger->SetPosition(GetStartPosition());
  if (guide_finger) guide_finger->SetActive(false);
  // This task isn't kept in `demonstration`, so stopping that handle doesn't end it.
  StartTask(Bake(bakingMaterial, std::move(callBack)));
}

// Takes its parameters by value, because the coroutine resumes after the caller has returned, when
// references could dangle.
Task FingerGesture::Bake(Ref<BakingMaterial> bakingMaterial, Action callBack) {
  co_await Seconds{0.02};
  bakingMaterial->start = true;
  co_await NextFrame{};  // waits one frame, so that BakingMaterial also inks the start of the path
  co_await Seconds{MoveAlong(finger, Way(), {.speed = 100, .ease = Ease::Linear}).Duration()};
  co_await NextFrame{};  // waits one frame, so that BakingMaterial also inks the end of the path
  bakingMaterial->end = true;
  if (guide_finger) guide_finger->SetActive(true);
  if (callBack) callBack();
}

void FingerGesture::LoadDragonBones(const std::string& path, Armature* anim, const std::string& skeleton,
                                    const std::string& defaultAnimName, int layer) {
  if (!anim || !SkeletonStore::Shared().Build(skeleton, path, anim->object)) return;
  anim->order = layer;
  anim->Play(defaultAnimName);
}

}  // namespace sprout
