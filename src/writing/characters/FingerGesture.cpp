#include "writing/characters/FingerGesture.h"

#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "engine/skeleton/Armature.h"
#include "ui/animation/TweenPath.h"

namespace sprout {

DESCRIBE(ParamArgs, Field(speed), Field(name));
DESCRIBE(FingerGesture, Field(finger), Field(paths), Field(playOnStart), Field(step), Field(touch_start),
         Field(touch_end), Method(InitPathMove), Method(Drawing), Method(NextPath), Method(ResetStep));
DESCRIBE(LineStep, Field(m_step), Method(ResetStep));

void FingerGesture::Start() {
  if (!touch_start) touch_start = FindObject("touch_start");
  if (!touch_end) touch_end = FindObject("touch_end");
  if (Object* guide = FindObject("guide"); guide && finger) {
    guide->SetParent(finger);
    guide->SetLocalPosition({});
    figure = guide->Get<Armature>();
  }
  star = FindObject("star");
  if (star) {
    if (touch_end) star->SetParent(touch_end);
    star->SetActive(false);
  }
  if (finger)
    if (auto* view = finger->Get<SpriteView>()) view->SetEnabled(false);
  if (playOnStart) InitPathMove();
  else if (finger) finger->SetActive(false);
}

std::vector<Vec2> FingerGesture::Way() const {
  if (step < 0 || step >= int(paths.size())) return {};
  return TweenPath::GetPath(paths[size_t(step)].name).value_or(std::vector<Vec2>());
}
float FingerGesture::Speed() const { return std::max(0.1f, paths[size_t(step)].speed); }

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
    co_await Seconds{glide.Duration()};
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
  if (step >= int(paths.size()) - 1) return;
  ++step;
  nextGroup.Raise();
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

void LineStep::PlayStepAnimation(Action callback) {
  if (callback) After(0.02, std::move(callback), this);
}

}  // namespace sprout
