#pragma once
#include <functional>

namespace sprout {

// Runs `action` as soon as no UnzipStep is writing into a folder. Stopping a queue does not stop that work.
void AfterUnpacking(std::function<void()> action);

}  // namespace sprout
