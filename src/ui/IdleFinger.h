#pragma once
// A finger that points at what a child should tap next, once it has touched nothing for a while.
#include <functional>

#include "engine/core/Object.h"

namespace sprout {

class IdleFinger : public Component {
 public:
  std::function<Object*()> findNext;  // gives nothing while there is nothing to tap
  void Update() override;

 private:
  DESCRIBED;
  Ref<Object> finger;
  float patience = 5;  // seconds
  float idle = 0;
};

}  // namespace sprout
