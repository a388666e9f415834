#pragma once
// Things that tremble to be noticed.
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

// Trembles more and more for a moment when `isEnable` is set. While it rests, its object stays where it was
// at the start, whoever moves it.
class ObjectShake : public Component {
 public:
  explicit ObjectShake(float degree = 0.1f) : shakedegree(degree, degree, degree) {}
  bool isEnable = false;
  Vec3 shakedegree;         // how much it grows in a second, on each axis
  float addDegreeTime = 2;  // after so many seconds it grows no more
  Vec3 originPosition;
  float timeCount = 0, duration = 0.2f;

  float GetX() const { return originPosition.x + Part(shakedegree.x); }
  float GetY() const { return originPosition.y + Part(shakedegree.y); }
  float GetZ() const { return originPosition.z + Part(shakedegree.z); }
  void Start() override { originPosition = object->LocalPosition(); }
  void Update() override;

 protected:
  virtual void OnEnd() {}

 private:
  float Part(float degree) const;
};

class SettingBtnShake : public ObjectShake {};
class ObjectShakeAgreement : public ObjectShake {
 public:
  ObjectShakeAgreement() : ObjectShake(1) {}
};
class ComponentShake : public ObjectShake {
 public:
  Action action;  // after each shake

 protected:
  void OnEnd() override {
    if (action) action();
  }
};

// Jumps about in steps, then returns to its place.
class ShakeEffect : public Component {
 public:
  Vec3 shakeRate{0.1f, 0.1f, 0.1f};
  float shakeTime = 0.5f, shakeDertaTime = 0.1f;
  void shake();

 private:
  static Task Run(Ref<ShakeEffect> self);
};

}  // namespace sprout
