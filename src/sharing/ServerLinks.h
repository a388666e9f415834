#pragma once
// Opens a web address that a server has sent. Only http and https addresses are allowed.
#include <string>

namespace sprout {

// Opens the address in the device's browser. Returns false if this kind of address isn't allowed.
bool OpenServerLink(const std::string& url);

}  // namespace sprout
