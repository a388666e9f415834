#pragma once
// Darkens the scene except for the one thing that the child should look at.
#include "engine/draw/Spotlight.h"

namespace sprout {

enum class ShadowBakeLigthType { circle, oval, rectangle, rectangle2 };
DESCRIBE_ENUM(ShadowBakeLigthType, circle, oval, rectangle, rectangle2);

class ShadowBake : public Component {
 public:
  static ShadowBake* _instance();
  Ref<Spotlight> _light;  // created at the first use if the scene has none

  // The shape of the light for each type: half its size as a share of the lamp's radius, and the radius of
  // its corners.
  struct Cookie {
    Vec2 size;
    float corner = 0;
  };
  std::vector<Cookie> cookie{{{1, 1}, 1e6f}, {{1, 0.7f}, 1e6f}, {{0.8f, 0.6f}, 0.3f}, {{0.35f, 0.5f}, 0.3f}};

  // Lights the target. The light's radius follows from the lamp's angle and range, but it always covers the
  // whole target.
  Spotlight* SpotWhat(Object* target, int ligthType, float angle, float range);
  void ReBake();
  void NotUseAndCollect();

  void Awake() override;
  void OnDestroy() override;
};

// Lights its target when the scene starts.
class SpotLeadUtil : public Component {
 public:
  Ref<Object> _target;
  void Start() override;
};

}  // namespace sprout
