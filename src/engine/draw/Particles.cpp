#include "engine/draw/Particles.h"

#include <numbers>

#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"

namespace sprout {
namespace {

constexpr size_t MostFlying = 5000;  // the greatest number of particles of one emitter

float Varied(float value, float spread) { return value * (1 + Chance::Float(-spread, spread)); }
Vec2 Toward(float degrees) { return Matrix::From({}, degrees, {1, 1}).Turn({1, 0}); }

}  // namespace

void Particles::OnEnable() {
  Clear();
  if (playsItself) Play();
}

void Particles::Play() {
  playing = true;
  played = due = 0;
  Burst(burst);
}
void Particles::Stop() { playing = false; }
void Particles::Clear() {
  flying.clear();
  playing = false;
  ScreenChanged();
}

void Particles::Burst(int count) {
  for (int i = 0; i < count && flying.size() < MostFlying; ++i) {
    Particle one{};
    one.at = Toward(Chance::Float(0, 360)) * (radius * std::sqrt(Chance::Float()));
    one.speed = Toward(angle + Chance::Float(-spread, spread) / 2) * Varied(speed, speedSpread);
    if (inWorld) {
      one.at = object->ToWorld(one.at);
      one.speed = object->World().Turn(one.speed);
    }
    one.life = std::max(Varied(lifetime, lifeSpread), 0.01f);
    one.turn = spin ? Chance::Float(0, 360) : 0;
    one.spin = Chance::Float(-spin, spin);
    if (!colors.empty()) one.color = colors[Chance::Int(0, colors.size())];
    flying.push_back(one);
  }
  if (count > 0) ScreenChanged();
}

void Particles::LateUpdate() {
  float delta = Time::Delta();
  if (delta <= 0) return;
  if (!flying.empty()) ScreenChanged();
  for (Particle& one : flying) {
    one.age += delta;
    one.speed.y -= gravity * delta;
    one.at += one.speed * delta;
    one.turn += one.spin * delta;
  }
  std::erase_if(flying, [](const Particle& one) { return one.age >= one.life; });
  if (playing) {
    played += delta;
    due += delta * rate;
    int now = due;
    due -= now;
    Burst(now);
    if (rate <= 0 || (duration > 0 && played >= duration)) Stop();
  }
  if (destroysObject && !playing && flying.empty()) Destroy(object);
}

void Particles::Draw(Painter& painter) {
  Vec2 scale = object->Scale();
  float unit = inWorld ? std::sqrt(scale.x * scale.y) : 1;
  Matrix base = inWorld ? Matrix{} : painter.matrix;
  for (const Particle& one : flying) {
    float part = one.age / one.life, size = Lerp(startSize, endSize, part) * unit;
    Color faded = one.color.WithAlpha(one.color.a * std::min(4 * (1 - part), 1.f));
    painter.matrix = base * Matrix::From(one.at, one.turn, {size, size});
    if (picture) {
      float ratio = picture->size().y / picture->size().x;
      painter.Image(*picture.get(), {-0.5f, -ratio / 2, 1, ratio}, faded);
    } else {
      painter.Ellipse({-0.5f, -0.5f, 1, 1}, faded);
    }
  }
}

DESCRIBE(Particles, Base(Visual), Field(picture), Field(rate), Field(burst), Field(duration),
         Field(playsItself), Field(inWorld), Field(destroysObject), Field(radius), Field(lifetime, life),
         Field(lifeSpread), Field(speed), Field(speedSpread), Field(angle), Field(spread), Field(gravity),
         Field(startSize), Field(endSize), Field(spin), Field(colors), Method(Play), Method(Stop),
         Method(Clear), Method(Burst));

}  // namespace sprout
