#pragma once
#include "engine/core/Object.h"

namespace sprout {

// The base class of components of which a scene has only one. Other components can use it without searching
// for it.
template <class T>
class ScenePart : public Component {
 public:
  static inline Ref<T> _instance;
  void Awake() override { _instance = static_cast<T*>(this); }
};

}  // namespace sprout
