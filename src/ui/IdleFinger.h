#pragma once
// An animated finger that appears when the child has touched nothing for a while. It points at the next thing
// to tap.
#include <functional>

#include "engine/core/Object.h"

namespace sprout {

class IdleFinger : public Component {
 public:
  // Returns the object at which the finger points; null if there is nothing to tap.
  std::function<Object*()> findNext;
  void Update() override;

 private:
  DESCRIBED;
  Ref<Object> finger;
  float patience = 5;  // seconds without a touch before the finger appears
  float idle = 0;
};

}  // namespace sprout
