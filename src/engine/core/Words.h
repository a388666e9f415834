#pragma once
// String utilities.
#include <string>
#include <string_view>
#include <vector>

namespace sprout {

std::string LowerCase(std::string_view text);     // of plain letters
std::string_view Trimmed(std::string_view text);  // without white space around it
// The pieces before, between and behind the separators, also empty ones. An empty text has none.
std::vector<std::string_view> Split(std::string_view text, char separator);

}  // namespace sprout
