#pragma once
// Opens an activity of a level, such as its course, book or test. The caller must check first whether the
// child is allowed to.
#include "engine/core/Object.h"

namespace sprout {

class ActivityOpener : public Component {
 public:
  virtual void EnterLevel(int levelId) = 0;
};

}  // namespace sprout
