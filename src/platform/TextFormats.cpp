/*
 * Looks up Chinese number words in a table and wraps text in colour tags.
 */
#include "platform/TextFormats.h"

namespace sprout {

constexpr std::array<std::string_view, 31> arrChineseNum{
    "零",     "一",     "二",     "三",     "四",     "五",     "六",     "七",     "八",   "九",   "十",
    "十一",   "十二",   "十三",   "十四",   "十五",   "十六",   "十七",   "十八",   "十九", "二十", "二十一",
    "二十二", "二十三", "二十四", "二十五", "二十六", "二十七", "二十八", "二十九", "三十"};

std::string ApplicationUtil::GetChineseNum(int num) {
  // The number is itself the index, so the table must start at zero without gaps. Negative numbers
  // also give an empty text.
  return num >= 0 && num < std::ssize(arrChineseNum) ? std::string(arrChineseNum[num]) : "";
}

std::string ApplicationUtil::SetTextColor(std::string_view color, std::string_view text) {
  return fmt::format("<color=#{}>{}</color>", color, text);
}

}  // namespace sprout
