/*
 * Turns a sentence into words and a word into phonetic symbols. WordsOf collects letters, digits
 * and apostrophes, and AddWord finishes each word and spells out short numbers. The lower-case
 * words can then be passed to Pronounce, which searches the dictionary text and falls back on
 * ByLetters for a word that it doesn't find.
 */
#include "speech/Pronunciations.h"

#include <algorithm>
#include <cctype>
#include <utility>

namespace sprout {
namespace {

constexpr const char* Ones[] = {"zero",    "one",     "two",       "three",    "four",
                                "five",    "six",     "seven",     "eight",    "nine",
                                "ten",     "eleven",  "twelve",    "thirteen", "fourteen",
                                "fifteen", "sixteen", "seventeen", "eighteen", "nineteen"};
constexpr const char* Tens[] = {"twenty", "thirty", "forty", "fifty", "sixty", "seventy", "eighty", "ninety"};

// Groups of letters and how they are usually pronounced. Longer groups come first, since the first group that
// matches is used.
constexpr std::pair<std::string_view, const char*> Spellings[] = {
    {"ch", "CH"},   {"sh", "SH"}, {"th", "TH"}, {"ph", "F"},  {"ng", "NG"}, {"ck", "K"},  {"qu", "K W"},
    {"ee", "IY"},   {"ea", "IY"}, {"oo", "UW"}, {"ou", "AW"}, {"ai", "EY"}, {"ay", "EY"}, {"er", "ER"},
    {"ar", "AA R"}, {"a", "AE"},  {"b", "B"},   {"c", "K"},   {"d", "D"},   {"e", "EH"},  {"f", "F"},
    {"g", "G"},     {"h", "HH"},  {"i", "IH"},  {"j", "JH"},  {"k", "K"},   {"l", "L"},   {"m", "M"},
    {"n", "N"},     {"o", "OW"},  {"p", "P"},   {"q", "K"},   {"r", "R"},   {"s", "S"},   {"t", "T"},
    {"u", "UW"},    {"v", "V"},   {"w", "W"},   {"x", "K S"}, {"y", "IY"},  {"z", "Z"}};

// Takes the first matching group at the front of the word, again and again. A sound equal to the
// last one is left out, so "happy" gives "HH AE P IY" with a single P. Characters without a row,
// such as digits and apostrophes, are skipped.
std::string ByLetters(std::string_view word) {
  std::string phones, last;
  while (!word.empty()) {
    auto found = std::ranges::find_if(Spellings, [&](auto& row) { return word.starts_with(row.first); });
    const bool isKnown = found != std::end(Spellings);
    if (isKnown && last != found->second) {
      last = found->second;
      phones += (phones.empty() ? "" : " ") + last;
    }
    word.remove_prefix(isKnown ? found->first.size() : 1);
  }
  return phones;
}

// Adds a finished word without its closing apostrophes: "dogs'" becomes "dogs". Numbers of one or
// two digits are spelled out, so "42" adds "forty" and "two", and "07" adds "seven". Longer ones
// such as "100" stay digits.
void AddWord(std::vector<std::string>& words, std::string word) {
  while (word.ends_with('\'')) word.pop_back();
  if (word.empty()) return;
  if (word.size() > 2 || word.find_first_not_of("0123456789") != word.npos) return words.push_back(word);
  // Only one or two digits get here, so stoi can't throw and the indexes below stay within the
  // tables.
  const int number = std::stoi(word);
  // Tens starts at "twenty", hence the −2: 42 / 10 − 2 is 2, which is "forty".
  if (number >= 20) words.push_back(Tens[number / 10 - 2]);
  // Round tens get no second word, so 20 isn't "twenty zero", but a plain 0 is "zero".
  if (number < 20 || number % 10 != 0) words.push_back(Ones[number < 20 ? number : number % 10]);
}

}  // namespace

std::vector<std::string> WordsOf(std::string_view sentence) {
  std::vector<std::string> words;
  std::string word;
  for (size_t i = 0; i < sentence.size(); ++i) {
    const auto letter = static_cast<unsigned char>(sentence[i]);
    const bool isCurly = sentence.substr(i).starts_with("’");
    // The curly apostrophe takes several bytes. The loop's own ++i skips the last of them.
    if (isCurly) i += std::string_view("’").size() - 1;
    // An apostrophe counts only after a letter or digit, as in "don't". At the start of a word it
    // acts as a separator.
    if ((isCurly || letter == '\'') && !word.empty()) word += '\'';
    else if (letter < 128 && std::isalnum(letter)) word += char(std::tolower(letter));
    else AddWord(words, std::exchange(word, {}));
  }
  // The last word may have no separator after it. AddWord ignores an empty one.
  AddWord(words, word);
  return words;
}

SpokenWord Pronounce(std::string_view dictionary, const std::string& word) {
  SpokenWord spoken;
  size_t at = 0;
  for (int number = 1;; ++number) {
    // The line break and the space make the whole entry match, so "cat" finds neither "tomcat" nor
    // "cats". Further pronunciations are looked up as "cat(2)", "cat(3)" and so on, until a number
    // is missing.
    const std::string head = "\n" + word + (number > 1 ? "(" + std::to_string(number) + ") " : " ");
    // Searches on from the previous match, so the variants of a word must follow it in ascending
    // order.
    at = dictionary.find(head, at);
    if (at == dictionary.npos) break;
    at += head.size();
    spoken.emplace_back(dictionary.substr(at, dictionary.find('\n', at) - at));
  }
  // A word without any known letter, such as "100", yields no guess. The result is then empty, and
  // Recognizer::Grammar leaves the word out.
  if (spoken.empty())
    if (std::string guess = ByLetters(word); !guess.empty()) spoken.push_back(std::move(guess));
  return spoken;
}

}  // namespace sprout
