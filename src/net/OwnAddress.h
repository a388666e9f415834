#pragma once
#include <string_view>

namespace sprout {

// True for web addresses that belong to one of the back ends.
bool IsOwnAddress(std::string_view url);

}  // namespace sprout
