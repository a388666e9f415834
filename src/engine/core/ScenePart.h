#pragma once
#include "engine/core/Object.h"

namespace sprout {

// The base class of components that exist once in a scene, so that others can find them without a search.
template <class T>
class ScenePart : public Component {
 public:
  static inline Ref<T> _instance;
  void Awake() override { _instance = static_cast<T*>(this); }
};

}  // namespace sprout
