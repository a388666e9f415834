/*
 * Moves and animates the rocket. FlyIn brings it to the place that matches the current scroll
 * position, and until it has finished, UpdateDirection ignores scrolling. Afterwards scrolling
 * sets the position and heading, while Update returns a motionless rocket to its idle animation
 * and makes it blink. The flags isFirstFly, isFlying and isBlinking keep these animations from
 * replacing one another.
 */
#include "math/home/RocketFlyControl.h"

#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"

namespace sprout {

DESCRIBE(RocketFlyControl, Field(zefRocket), Field(rectScrollContent), Method(MoveZefGoNext));

// Returns the rocket's x position for a scroll position of the row of levels. On narrow screens the rocket
// stops before the right edge.
static float PlaceFor(float pos) {
  const Camera* camera = Camera::Main();
  const float edge = camera->object->Position().x + camera->ViewSize().x / 2;
  // Position 0 gives -5.7 and position 1 gives 3.63. If the camera is at 0 and its view is 8 wide,
  // the edge is 4 and the rocket stops at 2.8.
  return std::min((pos * 933 - 570) / 100, edge - 1.2f);
}

// Flies in again if another scene has covered the home screen before the rocket arrived.
void RocketFlyControl::OnEnable() {
  if (isFirstFly) StartTask(FlyIn(this));
}

Task RocketFlyControl::FlyIn(Ref<RocketFlyControl> rocket) {
  Armature& figure = *rocket->zefRocket;
  rocket->isFlying = true;
  figure.Play("8", 0);
  co_await Seconds{0.5};
  // Estimates the scroll position from the content's offset. An offset of 0 gives about 0.06,
  // which is below 0.07 and therefore counts as the start of the row.
  const float pos = (std::abs(rocket->rectScrollContent->GetRect().position.x) + 570) / 9380;
  MoveTo(figure.object, {PlaceFor(pos > 0.07f ? pos : 0), figure.object->Position().y},
         {.time = 0.5f, .ease = Ease::Linear});
  figure.Play("9", 0);
  co_await Seconds{0.5};
  co_await Seconds{figure.Play("10", 1).duration};
  figure.Play(Right.idle, 0);
  rocket->isFlying = rocket->isFirstFly = false;
}

void RocketFlyControl::UpdateDirection(Vec2 pos) {
  if (isFirstFly) return;
  zefRocket->object->SetPosition({PlaceFor(pos.x), zefRocket->object->Position().y, 0});
  // At either end of the row the rocket rests, facing back along the row: right at the start, left
  // at the end.
  isFlying = pos.x > 0.00001f && pos.x < 0.99999f;
  if (!isFlying) {
    direction = pos.x < 0.5f ? &Right : &Left;
    // Without this, a pending lead-in would start the flight animation over the idle one.
    leadIn.Cancel();
    zefRocket->Play(direction->idle, 0);
    return;
  }
  // Moving from 0.40 to 0.45 turns the rocket right, and back to 0.42 turns it left.
  direction = pos.x > tempPos ? &Right : &Left;
  ChangeDirectionStatus();
  tempPos = pos.x;
}

void RocketFlyControl::ChangeDirectionStatus() {
  const std::string& last = zefRocket->LastAnimation();
  // Scrolling calls this again and again. An animation already running for this heading must not
  // restart each time.
  if (last == direction->leadIn || last == direction->flight) return;
  leadIn.Cancel();
  leadIn = After(
      zefRocket->Play(direction->leadIn, 1).duration, [this] { zefRocket->Play(direction->flight, 0); },
      this);
}

void RocketFlyControl::Update() {
  curientTime += Time::Delta();
  // The time also runs on during flight, so a blink can follow as soon as the rocket rests.
  if (curientTime > 3 && !isFlying) Blink();
  // Skipped during a blink, because rsetStatus would take the blink for an unfinished flight and
  // cut it short.
  if (!isBlinking) rsetStatus();
}

void RocketFlyControl::Blink() {
  isBlinking = true;
  curientTime = 0;
  zefRocket->Play(direction->blink, 1);
  After(
      0.5,
      [this] {
        zefRocket->Play(direction->idle, 0);
        isBlinking = false;
      },
      this);
}

// Counts how long the object has stayed in one place. After half a second it plays the idle
// animation and clears isFlying, which lets blinking begin.
void RocketFlyControl::rsetStatus() {
  const std::string& last = zefRocket->LastAnimation();
  if (object->Position() != objPos) {
    stillTime = 0;
    objPos = object->Position();
  } else if (!isFirstFly && stillTime >= 0.5f && (isFlying || (last != Right.idle && last != Left.idle))) {
    stillTime = 0;
    zefRocket->Play(direction->idle, 0);
    isFlying = false;
  }
  stillTime += Time::Delta();
}

void RocketFlyControl::MoveZefGoNext(Vec2 targetPos, Action callback) {
  zefRocket->Play(Right.flight, 0);
  MoveTo(object, targetPos, {.time = 1.5f});
  // Waits slightly longer than the 1.5 seconds of the movement, so the callback finds the rocket
  // at its target.
  if (callback) After(1.52, std::move(callback), this);
}

}  // namespace sprout
