/*
 * Converts between letters, card numbers and picture paths with one table. Numbers start at 1 and
 * positions in the table at 0, so "zh" at position 43 has the number 44. Unknown input gives the
 * card or picture of "a", except in getChooseImageContentByIndex, which returns nothing.
 */
#include "pinyin/spelling/AlphabeticList.h"

#include <algorithm>

namespace sprout {
namespace {

// Must keep the order of the enum Card, since a number is a position plus 1; the assertion below
// checks only how many entries there are.
constexpr std::string_view Units[] = {
    "a",  "b",  "c",  "d",  "e",  "f",  "g",  "h",   "i",   "j",   "k",   "l",  "m",  "n",  "o",  "p",
    "q",  "r",  "s",  "t",  "u",  "v",  "w",  "x",   "y",   "z",   "ai",  "ei", "ui", "ao", "ou", "iu",
    "ie", "ve", "er", "an", "en", "in", "un", "ang", "eng", "ing", "ong", "zh", "ch", "sh"};
static_assert(std::size(Units) == AlphabeticList::C_SH);

std::string LetterOf(std::string_view value) {
  return std::string(value.size() == 1 && value[0] >= 'a' && value[0] <= 'z' ? value : "a");
}

}  // namespace

int AlphabeticList::changeAlphabeticList(std::string_view value) const {
  const auto* found = std::ranges::find(Units, value);
  return found == std::end(Units) ? C_A : int(found - Units) + 1;
}

std::string AlphabeticList::getImageContentByIndex(int value) const {
  // The first 26 entries are the single letters, so a number from 27 on, such as 44 for "zh",
  // gives the picture of "a".
  return getImageContentByName(value >= C_A && value <= C_Z ? Units[value - 1] : "a");
}

std::string AlphabeticList::getImageContentByName(std::string_view value) const {
  return _imagePath + "spell_" + (value == "ü" ? "v" : LetterOf(value));
}

std::string AlphabeticList::getRedImageByName(std::string_view value) const {
  return _imagePath + "spell_red_" + (value == "i" ? "i_1" : LetterOf(value));
}

std::optional<std::string> AlphabeticList::getChooseImageContentByIndex(int value) const {
  if (value < C_A || value > C_SH) return std::nullopt;
  return _imagePath + "spell_" + std::string(Units[value - 1]) + "_1";
}

std::string AlphabeticList::getChooseImageContentByName(std::string_view value) const {
  const bool isGroup = value == "ao" || value == "iu" || value == "ou" || value == "sh";
  return _imagePath + "spell_" + (isGroup ? std::string(value) : LetterOf(value)) + "_1";
}

}  // namespace sprout
