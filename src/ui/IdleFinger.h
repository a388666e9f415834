#pragma once
// An animated finger that points at the next thing to tap after the child has touched nothing for a while.
#include <functional>

#include "engine/core/Object.h"

namespace sprout {

class IdleFinger : public Component {
 public:
  std::function<Object*()> findNext;  // returns the object to point at; null if there is nothing to tap
  void Update() override;

 private:
  DESCRIBED;
  Ref<Object> finger;
  float patience = 5;  // seconds without a touch before the finger appears
  float idle = 0;
};

}  // namespace sprout
