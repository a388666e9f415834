#pragma once
// A finger that taps on what a child shall touch next; one for each scene.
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
