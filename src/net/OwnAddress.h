#pragma once
#include <string_view>

namespace sprout {

// An address on the web that lies on a host of the back ends.
bool IsOwnAddress(std::string_view url);

}  // namespace sprout
