#pragma once
#include <functional>

namespace sprout {

// Runs `action` as soon as no package is being unpacked. Unpacking continues even if its queue was stopped,
// so wait for it before deleting files.
void AfterUnpacking(std::function<void()> action);

}  // namespace sprout
