#pragma once
// A number for an address, after which its picture on this device is named. Fixed: files keep their names.
#include <cstdint>
#include <string_view>

namespace sprout {

int32_t TextHash(std::string_view text);

}  // namespace sprout
