#pragma once
// Texts are UTF-8; these functions convert them to code points and back.
#include <string>
#include <string_view>

namespace sprout {

std::u32string ToCharacters(std::string_view text);  // broken bytes become U+FFFD
std::string FromCharacters(std::u32string_view characters);
int CountCharacters(std::string_view text);
// With `end` in place of what is beyond the first `most` characters.
std::string Shorten(std::string_view text, int most, std::string_view end = "...");

// Written in the square of a Chinese character: Chinese and Japanese letters and full-width signs.
bool IsSquare(char32_t c);

}  // namespace sprout
