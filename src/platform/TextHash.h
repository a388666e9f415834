#pragma once
// The hash of a picture's URL. Downloaded pictures have it as their file name, so if it is changed, the
// application no longer finds them.
#include <cstdint>
#include <string_view>

namespace sprout {

int32_t TextHash(std::string_view text);

}  // namespace sprout
