#pragma once
// Enters the mathematics sub-app: logs the learner in at its back end and merges the stored progress with the
// server's.
#include <memory>

namespace sprout {

class SubAppEntry;

namespace MathLoginJump {
void onMathLoginJump(std::shared_ptr<SubAppEntry> entry);
}

}  // namespace sprout
