#pragma once
// The interface of components that open an activity of an English lesson, such as its films and games, its
// book or its assessment. The caller must check before whether the child may open it.
#include "engine/core/Object.h"

namespace sprout {

class ActivityOpener : public Component {
 public:
  virtual void EnterLevel(int levelId) = 0;
};

}  // namespace sprout
