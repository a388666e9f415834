#pragma once
#include <string_view>

namespace sprout {

// True if the address belongs to one of the application's own servers.
bool IsOwnAddress(std::string_view url);

}  // namespace sprout
