#pragma once
// Numbers in Chinese words, and coloured rich text.
#include <string>
#include <string_view>

namespace sprout {

namespace ApplicationUtil {
std::string GetChineseNum(int num);                                       // up to 30, else empty
std::string SetTextColor(std::string_view color, std::string_view text);  // "FF7F6B"
}  // namespace ApplicationUtil

namespace ApplicationUtilSpell {
inline std::string GetChineseNum(int num) { return num > 20 ? "" : ApplicationUtil::GetChineseNum(num); }
}  // namespace ApplicationUtilSpell

}  // namespace sprout
