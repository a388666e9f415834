#pragma once
// Starts and stops the local server that replaces the back ends in builds without remote servers.
#include <string>

#include "engine/core/Result.h"

namespace sprout {

class LocalServer;
// Set by tests, before the server starts, so that they can make its requests fail.
inline bool ownBackEndsMayFail = false;
LocalServer* OwnBackEnds();  // returns the local server; null in a build that uses remote servers

// Starts the local server on another thread. If `shared` is "ADDRESS#FINGERPRINT", the application uses the
// server that is already running at that address instead.
void BeginBackEnds(const std::string& shared);
// Waits until the local server has started; from then on, all requests to its domain go there. Returns an
// error if the disk is full, or if another program already runs a server with the same data folder.
Result<void> ConnectBackEnds();
void EndBackEnds();  // stops the local server, but first waits for requests that are still running

}  // namespace sprout
