#include "pinyin/map/MainAnim.h"

#include <numbers>

#include "engine/core/Frame.h"

namespace sprout {
namespace {

constexpr int FramesBetweenAnimators = 150;

void Shift(Object* picture, Vec2 units) { picture->SetPosition(Vec2(picture->Position()) + units); }

}  // namespace

void MainAnim::Update() {
  if (animaCategory != curCategory) return;
  if (frames > FramesBetweenAnimators) StartNextAnimator();
  if (boat) boatWay.Move(boat);
  if (rabbit) rabbitWay.Move(rabbit);
  if (fish1) fishWay.Move(fish1);
  if (fish2) MoveRisingFish();
  if (ship1) ship1Way.Move(ship1);
  if (ship2) ship2Way.Move(ship2);
  ++frames;
}

void MainAnim::StartNextAnimator() {
  frames = 0;
  if (nextAnimator < animators.size()) animators[nextAnimator++]->Set("playing", true);
  else nextAnimator = 0;
}

void MainAnim::Mover::Move(Object* picture) {
  const float x = picture->LocalPosition().x;
  if (speed < 0 ? x < left : x > right) {
    speed = -speed;
    pause = rest;
    picture->SetMirrored(looksRight != (speed > 0));
  }
  pause = std::max(pause - 1, -1);
  if (pause < 0) Shift(picture, {speed * float(Time::Delta()), 0});
}

// Moves the fish up and to the left. Halfway up, its path begins to bend.
void MainAnim::MoveRisingFish() {
  constexpr float Speed = 0.5f, Heading = 135, MostTilt = 40;
  const float tilt = fish2->LocalRotation();
  const float angle = (Heading + tilt) * std::numbers::pi_v<float> / 180;
  Shift(fish2, Vec2{std::cos(angle), std::sin(angle)} * (Speed * float(Time::Delta())));
  const Vec3 place = fish2->LocalPosition();
  if (place.x < -500) {
    fish2->SetLocalPosition({1079.5f, -465.2f, 1});
    fish2->SetLocalRotation(0);
  } else if (place.y > -33 && tilt < MostTilt) {
    fish2->SetLocalRotation(tilt + 0.3f);
  }
}

DESCRIBE(MainAnim, Field(animaCategory), Field(animators), Field(boat), Field(rabbit), Field(ship1),
         Field(ship2), Field(fish1), Field(fish2));

}  // namespace sprout
