/*
 * Turns loosely typed values into text, numbers and truth values, and times into text and back.
 * Whole numbers go by way of text: ToString feeds Parse, and if that fails, the caller's fallback
 * is returned. Both directions of the time conversion walk through the pattern from left to right
 * with PartAt and share one table of date parts.
 */
#include "platform/DataConverter.h"

#include <charconv>

#include "engine/core/Clock.h"
#include "engine/core/Json.h"
#include "engine/core/Type.h"
#include "engine/core/Words.h"
#include "engine/files/Digest.h"

namespace sprout {

DESCRIBE(ConfigInfo, Field(words));

namespace {

template <class T>
std::optional<T> Parse(std::string_view text) {
  text = Trimmed(text);
  // std::from_chars refuses a leading plus, so one is dropped: "+5" gives 5. "+-5" keeps its plus
  // and therefore fails.
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  T number{};
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  // The number must use up the whole text. "12abc" stops at "a" and gives nothing, as does a
  // number too large for T.
  if (text.empty() || error != std::errc() || end != text.data() + text.size()) return {};
  if constexpr (std::is_floating_point_v<T>)
    if (!std::isfinite(number)) return {};
  return number;
}

template <class T>
T ToWhole(const Value& value, T otherwise) {
  if (value.IsNone()) return otherwise;
  return Parse<T>(DataConverter::ToString(value)).value_or(otherwise);
}

struct PatternPart {
  std::string_view letters;
  int std::tm::* part;
  int base;  // the number from which std::tm counts this part of a date, for example 1900 for years
};
// "yyyy" must stand before "yy", because PartAt takes the first entry that fits; otherwise a
// four-digit year would be handled as two short ones.
constexpr PatternPart PatternParts[] = {{"yyyy", &std::tm::tm_year, 1900}, {"yy", &std::tm::tm_year, 1900},
                                        {"MM", &std::tm::tm_mon, 1},       {"dd", &std::tm::tm_mday, 0},
                                        {"HH", &std::tm::tm_hour, 0},      {"mm", &std::tm::tm_min, 0},
                                        {"ss", &std::tm::tm_sec, 0}};

const PatternPart* PartAt(std::string_view pattern) {
  for (auto& part : PatternParts)
    if (pattern.starts_with(part.letters)) return &part;
  return nullptr;
}

}  // namespace

namespace DataConverter {

std::string ToString(const Value& value) { return PlainText(value); }

int ToInt(const Value& value, int otherwise) { return ToWhole(value, otherwise); }
int64_t ToInt64(const Value& value, int64_t otherwise) { return ToWhole(value, otherwise); }

double ToDouble(const Value& value, double otherwise) {
  if (auto number = value.AsNumber()) return *number;
  std::string text = ToString(value);
  // "1,234.5" becomes 1234.5. The position of the commas isn't checked, so "1,5" becomes 15.
  std::erase(text, ',');
  return Parse<double>(text).value_or(otherwise);
}

float ToFloat(const Value& value, float otherwise) {
  return static_cast<float>(ToDouble(value, static_cast<double>(otherwise)));
}

// A text other than "1" or "true", for example "yes", gives false and not `otherwise`.
bool ToBool(const Value& value, bool otherwise) {
  if (auto* flag = value.AsBool()) return *flag;
  if (auto number = value.AsNumber()) return *number != 0;
  auto* text = value.AsText();
  return text ? *text == "1" || LowerCase(*text) == "true" : otherwise;
}

std::string TimeStampToString(double unix, std::string_view pattern) {
  std::tm time = Clock::Local(unix);
  std::string text;
  while (!pattern.empty()) {
    if (const PatternPart* part = PartAt(pattern)) {
      int number = time.*part->part + part->base;
      // For 2005, "yy" gives 2005 % 100 = 5, padded to "05". Other parts are padded with zeros to
      // the number of their letters.
      text += part->letters == "yy" ? fmt::format("{:02}", number % 100)
                                    : fmt::format("{:0{}}", number, part->letters.size());
      pattern.remove_prefix(part->letters.size());
    } else {
      text += pattern.front();
      pattern.remove_prefix(1);
    }
  }
  return text;
}

std::optional<int64_t> StringToDateTime(std::string_view text, std::string_view pattern) {
  std::tm time{};
  // Parts that the pattern doesn't name keep the values of 1 January 1970, 00:00:00.
  time.tm_year = 70;
  time.tm_mday = 1;
  while (!pattern.empty()) {
    const PatternPart* part = PartAt(pattern);
    size_t length = part ? part->letters.size() : 1;
    std::string_view piece = text.substr(0, length);
    if (part) {
      // The digits are checked first because Parse would also accept pieces such as " 5" or "-5".
      auto number = std::ranges::all_of(piece, [](unsigned char c) { return std::isdigit(c); })
                        ? Parse<int>(piece)
                        : std::nullopt;
      if (!number || piece.size() < length) return {};
      // With "yy", "24" is stored as 24 - 1900 + 2000 = 124, which std::tm understands as 2024.
      time.*part->part = *number - part->base + (part->letters == "yy" ? 2000 : 0);
    } else if (piece != pattern.substr(0, 1)) {
      return {};
    }
    text.remove_prefix(length);
    pattern.remove_prefix(length);
  }
  // mktime changes impossible dates in this copy: 30 February becomes a day in March, so comparing
  // it with `time` reveals them. 10:75 would become 11:15 on the same day, which is why the clock
  // parts have their own limits. With -1, mktime itself finds out whether daylight saving time
  // applies.
  std::tm same = time;
  same.tm_isdst = -1;
  int64_t unix = mktime(&same);
  bool exists = same.tm_mon == time.tm_mon && same.tm_mday == time.tm_mday && time.tm_hour < 24 &&
                time.tm_min < 60 && time.tm_sec < 60;
  return text.empty() && exists ? std::optional(unix) : std::nullopt;
}

int64_t TimeToTimeStamp(std::tm local) {
  local.tm_isdst = -1;
  return mktime(&local);
}
int64_t TimeToTimeStamp() { return static_cast<int64_t>(Clock::Unix()); }

std::string StringToMd5(std::string_view value) { return Md5(value); }

}  // namespace DataConverter

std::vector<int> DataHelper::GetRandomArray(int number) {
  std::vector<int> all(std::max(number, 0));
  for (int i = 0; i < number; ++i) all[i] = i + 1;
  // Goes from the last place to the second; a place that the loop has passed isn't touched again.
  for (int i = number - 1; i > 0; --i) std::swap(all[i], all[Chance::Int(0, i)]);
  return all;
}

}  // namespace sprout
