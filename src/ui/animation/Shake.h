#pragma once
// Components that shake an object to draw attention to it.
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

// Shakes an object for a moment when `isEnable` is set. The movement grows until the shaking ends. The rest
// of the time, the object is held at its original position.
class ObjectShake : public Component {
 public:
  explicit ObjectShake(float degree = 0.1f) : shakedegree(degree, degree, degree) {}
  bool isEnable = false;
  Vec3 shakedegree;         // for each axis, how much the shaking grows in a second
  float addDegreeTime = 2;  // the number of seconds after which the shaking no longer grows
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
  Action action;  // called each time a shake has ended

 protected:
  void OnEnd() override {
    if (action) action();
  }
};

// Moves an object to random places around its position for a moment, then back to its position.
class ShakeEffect : public Component {
 public:
  Vec3 shakeRate{0.1f, 0.1f, 0.1f};
  float shakeTime = 0.5f, shakeDertaTime = 0.1f;
  void shake();

 private:
  static Task Run(Ref<ShakeEffect> self);
};

}  // namespace sprout
