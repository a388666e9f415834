#pragma once
// The back ends that a build without servers brings along.
#include <string>

#include "engine/core/Result.h"

namespace sprout {

class LocalServer;
inline bool ownBackEndsMayFail = false;  // set before the start by what tries failures
LocalServer* OwnBackEnds();              // none in a build that speaks to other servers

// On a thread, while the window opens. With "ADDRESS#FINGERPRINT" the one that runs there is used instead.
void BeginBackEnds(const std::string& shared);
// Waits for them and routes their domain. Fails when another program runs them on the same folder.
Result<void> ConnectBackEnds();
void EndBackEnds();  // waits for the requests in work, which would otherwise outlive static objects

}  // namespace sprout
