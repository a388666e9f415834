#pragma once
#include <functional>
#include <string>

namespace sprout {

// Runs `action` as soon as no package is being unpacked. Unpacking continues even if its queue was stopped,
// so wait for it before deleting files.
void AfterUnpacking(std::function<void()> action);
// Returns whether a queue of downloads still needs this package file.
bool WillBeUnpacked(const std::string& zip);

}  // namespace sprout
