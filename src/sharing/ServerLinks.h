#pragma once
// Opens a URL that a server has sent. Only http and https addresses are allowed.
#include <string>

namespace sprout {

// Opens the URL `url` in the device's browser. Returns false if it isn't an http or https address.
bool OpenServerLink(const std::string& url);

}  // namespace sprout
