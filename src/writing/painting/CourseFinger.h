#pragma once
// An animated finger that taps on whatever the child should touch next. Each painting scene has one.
#include "engine/skeleton/Armature.h"

namespace sprout {

class CourseFinger : public Component {
 public:
  static inline Ref<CourseFinger> ProxyFace;
  Ref<Armature> anim;

  void ShowFinger(Vec3 pos);
  void LoopPlay();
  void Dispose();

  void Awake() override { ProxyFace = this; }
  void Start() override;
};

}  // namespace sprout
