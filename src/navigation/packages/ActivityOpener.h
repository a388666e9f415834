#pragma once
// The interface of components that open an activity of a level, such as its course, book or test. The caller
// must check before whether the child may open it.
#include "engine/core/Object.h"

namespace sprout {

class ActivityOpener : public Component {
 public:
  virtual void EnterLevel(int levelId) = 0;
};

}  // namespace sprout
