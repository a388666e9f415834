#pragma once
// Enters the mathematics sub-app: logs the learner in at its back end and merges the progress on the device
// with that on the server.
#include <memory>

namespace sprout {

class SubAppEntry;

namespace MathLoginJump {
void onMathLoginJump(std::shared_ptr<SubAppEntry> entry);
}

}  // namespace sprout
