#include "engine/text/Characters.h"

#include <algorithm>

namespace sprout {

std::u32string ToCharacters(std::string_view text) {
  constexpr char32_t Broken = 0xFFFD;
  constexpr char32_t smallest[]{0, 0, 0x80, 0x800, 0x10000};
  std::u32string characters;
  characters.reserve(text.size());
  for (size_t i = 0; i < text.size();) {
    unsigned char lead = text[i++];
    int length = lead < 0x80 ? 1 : lead >> 5 == 6 ? 2 : lead >> 4 == 14 ? 3 : lead >> 3 == 30 ? 4 : 0;
    char32_t c = length == 1 ? lead : length ? lead & (0x7F >> length) : Broken;
    int missing = length - 1;
    for (; missing > 0 && i < text.size() && (text[i] & 0xC0) == 0x80; --missing)
      c = c << 6 | (text[i++] & 0x3F);
    bool valid =
        length && missing <= 0 && c >= smallest[length] && c <= 0x10FFFF && (c < 0xD800 || c > 0xDFFF);
    characters += valid ? c : Broken;
  }
  return characters;
}

std::string FromCharacters(std::u32string_view characters) {
  std::string text;
  for (char32_t c : characters) {
    if (c < 0x80) {
      text += char(c);
      continue;
    }
    int tail = c < 0x800 ? 1 : c < 0x10000 ? 2 : 3;
    text += char((0xFF00 >> (tail + 1) & 0xFF) | c >> (6 * tail));
    while (tail--) text += char(0x80 | (c >> (6 * tail) & 0x3F));
  }
  return text;
}

int CountCharacters(std::string_view text) {
  return static_cast<int>(std::count_if(text.begin(), text.end(), [](char c) { return (c & 0xC0) != 0x80; }));
}

std::string Shorten(std::string_view text, int most, std::string_view end) {
  for (size_t i = 0; i < text.size(); ++i)
    if ((text[i] & 0xC0) != 0x80 && most-- == 0) return std::string(text.substr(0, i)).append(end);
  return std::string(text);
}

bool IsFullWidth(char32_t c) {
  return (c >= 0x2E80 && c <= 0x9FFF) || (c >= 0xF900 && c <= 0xFAFF) || (c >= 0xFE30 && c <= 0xFE4F) ||
         (c >= 0xFF00 && c <= 0xFF60) || (c >= 0xFFE0 && c <= 0xFFE6) || (c >= 0x20000 && c <= 0x3FFFF) ||
         (c >= 0x2460 && c <= 0x24FF) || (c >= 0xAC00 && c <= 0xD7AF);
}

}  // namespace sprout
