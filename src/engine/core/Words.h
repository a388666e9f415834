#pragma once
// String utilities.
#include <string>
#include <string_view>
#include <vector>

namespace sprout {

// Makes the letters A to Z lower-case and leaves all others unchanged.
std::string LowerCase(std::string_view text);
std::string_view Trimmed(std::string_view text);  // the text without leading and trailing white space
// Splits a text at each separator. Empty pieces are kept; an empty text has no pieces.
std::vector<std::string_view> Split(std::string_view text, char separator);

}  // namespace sprout
