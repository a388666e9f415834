#pragma once
// Opens links that came from a server, but only http and https addresses.
#include <string>

namespace sprout {

// opens the system's browser; returns false if the link was refused
bool OpenServerLink(const std::string& url);

}  // namespace sprout
