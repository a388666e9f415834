#pragma once
// Tolerant readings of loosely typed values, as replies and files of other makers hold them, and times as the
// server counts and people read them.
#include <cstdint>
#include <ctime>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace sprout {

namespace DataConverter {

std::string ToString(const Value& value);  // empty for none
// The value's text as a number. Whole numbers may have a sign and white space around them; fractions also a
// point, an exponent and "," between their digits.
int ToInt(const Value& value, int otherwise = 0);
int64_t ToInt64(const Value& value, int64_t otherwise = 0);
double ToDouble(const Value& value, double otherwise = 0);
float ToFloat(const Value& value, float otherwise = 0);
// A text is true when it is "1" or "true", in any case.
bool ToBool(const Value& value, bool otherwise = false);

// Local times by a pattern of yyyy, yy, MM, dd, HH, mm and ss; other characters stand for themselves.
std::string TimeStampToString(double unix, std::string_view pattern);
std::optional<int64_t> StringToDateTime(std::string_view text,
                                        std::string_view pattern = "yyyy-MM-dd HH:mm:ss");
int64_t TimeToTimeStamp(std::tm local);
int64_t TimeToTimeStamp();  // now

std::string StringToMd5(std::string_view value);

}  // namespace DataConverter

namespace DataHelper {
// 1 to `number` so mixed that none stands in its own place.
std::vector<int> GetRandomArray(int number);
}  // namespace DataHelper

// English names that a child may choose.
namespace DataList {
inline constexpr std::array<std::string_view, 9> boyEngName{"Aaron",  "Abel", "Adam",   "Adrian", "Alan",
                                                            "Albert", "Alex", "Alfred", "Alva"};
inline constexpr std::array<std::string_view, 9> girlEngName{
    "Abby", "Ada", "Adelaide", "Adeline", "Ailsa", "Aimee", "Alexandra", "Alice", "Alina"};
}  // namespace DataList

// A level's configuration text.
struct ConfigInfo {
  std::string words;  // with "," between them
};

}  // namespace sprout
