#pragma once
// Opens what a server has named, and only if it is an http or https address.
#include <string>

namespace sprout {

bool OpenServerLink(const std::string& url);  // in the system's browser; false when it was not

}  // namespace sprout
