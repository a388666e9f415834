#pragma once
#include "engine/core/Object.h"

namespace sprout {

// A component of which a scene has one, for the others to reach.
template <class T>
class ScenePart : public Component {
 public:
  static inline Ref<T> _instance;
  void Awake() override { _instance = static_cast<T*>(this); }
};

}  // namespace sprout
