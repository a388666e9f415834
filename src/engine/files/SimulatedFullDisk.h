#pragma once
// Lets tests see what the application does on a full disk.
#include <atomic>

namespace sprout {

// While this is true, no file can be written, and FreeSpace returns 0.
inline std::atomic<bool> simulatesFullDisk = false;

}  // namespace sprout
