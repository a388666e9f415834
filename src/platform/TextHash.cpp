#include "platform/TextHash.h"

#include "engine/text/Characters.h"

namespace sprout {

int32_t TextHash(std::string_view text) {
  // The hash has two parts. One is computed from the UTF-16 units at even positions, the other from those at
  // odd positions.
  uint32_t sums[] = {5381, 5381};
  int at = 0;
  auto add = [&](uint32_t unit) {
    sums[at] = (sums[at] * 33) ^ unit;
    at ^= 1;
  };
  for (char32_t letter : ToCharacters(text)) {
    if (!letter) break;
    if (letter < 0x10000) {
      add(letter);
    } else {
      add(0xD800 + ((letter - 0x10000) >> 10));
      add(0xDC00 + ((letter - 0x10000) & 0x3FF));
    }
  }
  return static_cast<int32_t>(sums[0] + sums[1] * 1566083941u);
}

}  // namespace sprout
