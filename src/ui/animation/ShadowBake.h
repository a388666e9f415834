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

  // The opening of each type in the lamp's circle: half its size in radii, and how round its corners are.
  struct Cookie {
    Vec2 size;
    float corner = 0;
  };
  std::vector<Cookie> cookie{{{1, 1}, 1e6f}, {{1, 0.7f}, 1e6f}, {{0.8f, 0.6f}, 0.3f}, {{0.35f, 0.5f}, 0.3f}};

  // Lights what a lamp of this angle reaches from as far away as its range allows, and the whole target.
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
