#pragma once
#include "engine/core/Object.h"

namespace sprout {

// A component that exists once in a scene, with access for all others.
template <class T>
class ScenePart : public Component {
 public:
  static inline Ref<T> _instance;
  void Awake() override { _instance = static_cast<T*>(this); }
};

}  // namespace sprout
