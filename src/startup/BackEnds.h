#pragma once
// Starts and stops the local back ends of a build that uses no remote servers.
#include <string>

#include "engine/core/Result.h"

namespace sprout {

class LocalServer;
inline bool ownBackEndsMayFail = false;  // lets tests make requests fail; set it before the start
LocalServer* OwnBackEnds();              // null in a build that uses remote servers

// Starts the local back ends on another thread. If `shared` is "ADDRESS#FINGERPRINT", the server already
// running at that address is used instead.
void BeginBackEnds(const std::string& shared);
// Waits until the local back ends have started, and sends requests for their domain to them. Fails if another
// program is running them with the same data folder.
Result<void> ConnectBackEnds();
void EndBackEnds();  // waits for running requests, which would otherwise outlive static objects

}  // namespace sprout
