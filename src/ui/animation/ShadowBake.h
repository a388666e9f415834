#pragma once
// Darkens the scene except for the one thing that a child shall look at now.
#include "engine/draw/Spotlight.h"

namespace sprout {

enum class ShadowBakeLigthType { circle, oval, rectangle, rectangle2 };
DESCRIBE_ENUM(ShadowBakeLigthType, circle, oval, rectangle, rectangle2);

class ShadowBake : public Component {
 public:
  static ShadowBake* _instance();
  Ref<Spotlight> _light;  // made at first use unless the scene has one

  // The hole is as large as what the target shows. A target without a picture gets one of the size that a
  // lamp of this angle lights, as far away as its range allows.
  Spotlight* SpotWhat(Object* target, int ligthType, float angle, float range);
  void ReBake();
  void NotUseAndCollect();

  void Awake() override;
  void OnDestroy() override;
};

// Lights its target as soon as the scene starts.
class SpotLeadUtil : public Component {
 public:
  Ref<Object> _target;
  void Start() override;
};

}  // namespace sprout
