#pragma once
// Converts numbers to Chinese words, and colours parts of a text.
#include <string>
#include <string_view>

namespace sprout {

namespace ApplicationUtil {
std::string GetChineseNum(int num);  // returns the Chinese word for a number up to 30; empty for larger ones
// Colours a text with a tag; `color` is written like "FF7F6B".
std::string SetTextColor(std::string_view color, std::string_view text);
}  // namespace ApplicationUtil

namespace ApplicationUtilSpell {
inline std::string GetChineseNum(int num) { return num > 20 ? "" : ApplicationUtil::GetChineseNum(num); }
}  // namespace ApplicationUtilSpell

}  // namespace sprout
