#pragma once
// Converts numbers to Chinese words, and colours parts of a text.
#include <string>
#include <string_view>

namespace sprout {

namespace ApplicationUtil {
std::string GetChineseNum(int num);  // for numbers up to 30; empty for larger ones
std::string SetTextColor(std::string_view color, std::string_view text);  // `color` is given like "FF7F6B"
}  // namespace ApplicationUtil

namespace ApplicationUtilSpell {
inline std::string GetChineseNum(int num) { return num > 20 ? "" : ApplicationUtil::GetChineseNum(num); }
}  // namespace ApplicationUtilSpell

}  // namespace sprout
