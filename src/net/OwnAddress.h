#pragma once
#include <string_view>

namespace sprout {

// True for web addresses on a host of the back ends.
bool IsOwnAddress(std::string_view url);

}  // namespace sprout
