#pragma once
// Writes numbers in Chinese, and colours a part of a text.
#include <string>
#include <string_view>

namespace sprout {

namespace ApplicationUtil {
// Returns the Chinese word for a number up to 30; for larger numbers, the result is empty.
std::string GetChineseNum(int num);
// Returns the text with a markup tag that colours it. `color` is written like "FF7F6B".
std::string SetTextColor(std::string_view color, std::string_view text);
}  // namespace ApplicationUtil

namespace ApplicationUtilSpell {
inline std::string GetChineseNum(int num) { return num > 20 ? "" : ApplicationUtil::GetChineseNum(num); }
}  // namespace ApplicationUtilSpell

}  // namespace sprout
