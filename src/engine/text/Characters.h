#pragma once
// Converts UTF-8 texts to code points and back.
#include <string>
#include <string_view>

namespace sprout {

std::u32string ToCharacters(std::string_view text);  // decodes a UTF-8 text; invalid bytes become U+FFFD
std::string FromCharacters(std::u32string_view characters);
int CountCharacters(std::string_view text);
// Cuts a text after `most` characters and appends `end`.
std::string Shorten(std::string_view text, int most, std::string_view end = "...");

// True for characters as wide as a Chinese one: Chinese, Japanese and full-width characters.
bool IsFullWidth(char32_t c);

}  // namespace sprout
