#pragma once
// Opens a web address that a server has sent. Only http and https addresses are allowed.
#include <string>

namespace sprout {

// Opens the web address `url` in the device's browser. Returns false if it isn't an http or https address.
bool OpenServerLink(const std::string& url);

}  // namespace sprout
