#pragma once
// Darkens the whole screen except for one lit object, at which the child should look.
#include "engine/draw/Spotlight.h"

namespace sprout {

enum class ShadowBakeLigthType { circle, oval, rectangle, rectangle2 };
DESCRIBE_ENUM(ShadowBakeLigthType, circle, oval, rectangle, rectangle2);

class ShadowBake : public Component {
 public:
  static ShadowBake* _instance();
  // The Spotlight that darkens the screen; it is created at the first use if the scene has none.
  Ref<Spotlight> _light;

  // The shape of the lit area for each ShadowBakeLigthType. `size` is half of its width and height as a share
  // of the light's radius; `corner` is the radius of its rounded corners.
  struct Cookie {
    Vec2 size;
    float corner = 0;
  };
  std::vector<Cookie> cookie{{{1, 1}, 1e6f}, {{1, 0.7f}, 1e6f}, {{0.8f, 0.6f}, 0.3f}, {{0.35f, 0.5f}, 0.3f}};

  // Lights an object. `angle` and `range` decide how large the lit area is, but it always covers the whole
  // object.
  Spotlight* SpotWhat(Object* target, int ligthType, float angle, float range);
  void ReBake();
  void NotUseAndCollect();

  void Awake() override;
  void OnDestroy() override;
};

// Lights the object `_target` when the scene starts.
class SpotLeadUtil : public Component {
 public:
  Ref<Object> _target;
  void Start() override;
};

}  // namespace sprout
