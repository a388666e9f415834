#pragma once
// The way into mathematics: logs the learner in at its back end and brings both sides' progress together.
#include <memory>

namespace sprout {

class SubAppEntry;

namespace MathLoginJump {
void onMathLoginJump(std::shared_ptr<SubAppEntry> entry);
}

}  // namespace sprout
