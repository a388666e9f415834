#pragma once
#include <shared_mutex>

namespace sprout {

// The mixer locks this while it restarts SDL's sound system. Whoever uses a microphone shares the lock.
inline std::shared_mutex soundSystem;

}  // namespace sprout
