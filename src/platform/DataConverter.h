#pragma once
// Converts values of any type, as they come in replies and files from outside, and converts times between
// seconds and text.
#include <cstdint>
#include <ctime>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace sprout {

namespace DataConverter {

std::string ToString(const Value& value);  // converts a value to text; an empty value gives an empty text
// Reads a number, also from a text. Whole numbers may have a sign and white space around them; fractions also
// a point, an exponent and "," between their digits.
int ToInt(const Value& value, int otherwise = 0);
int64_t ToInt64(const Value& value, int64_t otherwise = 0);
double ToDouble(const Value& value, double otherwise = 0);
float ToFloat(const Value& value, float otherwise = 0);
// Reads a flag. The texts "1" and "true" count as true, in upper or lower case.
bool ToBool(const Value& value, bool otherwise = false);

// Formats a local time. The pattern may contain yyyy, yy, MM, dd, HH, mm and ss; other characters are copied.
std::string TimeStampToString(double unix, std::string_view pattern);
std::optional<int64_t> StringToDateTime(std::string_view text,
                                        std::string_view pattern = "yyyy-MM-dd HH:mm:ss");
int64_t TimeToTimeStamp(std::tm local);
int64_t TimeToTimeStamp();  // the current time in seconds since 1970

std::string StringToMd5(std::string_view value);

}  // namespace DataConverter

namespace DataHelper {
// Returns the numbers from 1 to `number` in a random order in which none is at its own position.
std::vector<int> GetRandomArray(int number);
}  // namespace DataHelper

// The English names that a child can choose from.
namespace DataList {
inline constexpr std::array<std::string_view, 9> boyEngName{"Aaron",  "Abel", "Adam",   "Adrian", "Alan",
                                                            "Albert", "Alex", "Alfred", "Alva"};
inline constexpr std::array<std::string_view, 9> girlEngName{
    "Abby", "Ada", "Adelaide", "Adeline", "Ailsa", "Aimee", "Alexandra", "Alice", "Alina"};
}  // namespace DataList

// The configuration file of a level.
struct ConfigInfo {
  std::string words;  // the words of the level, separated by ","
};

}  // namespace sprout
