#pragma once
// The hash of a picture's URL, which gives its file name in the cache. Don't change it, or cached files are
// lost.
#include <cstdint>
#include <string_view>

namespace sprout {

int32_t TextHash(std::string_view text);

}  // namespace sprout
