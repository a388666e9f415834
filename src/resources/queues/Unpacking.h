#pragma once
#include <functional>

namespace sprout {

// Runs `action` when no UnzipStep is writing files. Stopping a queue doesn't interrupt an UnzipStep.
void AfterUnpacking(std::function<void()> action);

}  // namespace sprout
