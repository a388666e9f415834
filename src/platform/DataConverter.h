#pragma once
// Converts values whose type isn't known in advance, for example from server replies. It also converts times
// from seconds to text and back.
#include <cstdint>
#include <ctime>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace sprout {

namespace DataConverter {

std::string ToString(const Value& value);  // converts any value to text; an empty value becomes an empty text
// Convert a number, or a text such as "12", to a C++ number; `otherwise` if that fails. ToInt and ToInt64
// accept only integers. ToDouble and ToFloat ignore "," between digits.
int ToInt(const Value& value, int otherwise = 0);
int64_t ToInt64(const Value& value, int64_t otherwise = 0);
double ToDouble(const Value& value, double otherwise = 0);
float ToFloat(const Value& value, float otherwise = 0);
// Converts a value to true or false. The texts "1" and "true" give true; capital and small letters count as
// equal.
bool ToBool(const Value& value, bool otherwise = false);

// Formats a time in the device's time zone. In `pattern`, the letters yyyy, yy, MM, dd, HH, mm and ss are
// replaced by the parts of the time. All other characters are copied.
std::string TimeStampToString(double unix, std::string_view pattern);
std::optional<int64_t> StringToDateTime(std::string_view text,
                                        std::string_view pattern = "yyyy-MM-dd HH:mm:ss");
int64_t TimeToTimeStamp(std::tm local);
int64_t TimeToTimeStamp();  // returns the current time in seconds since 1970

std::string StringToMd5(std::string_view value);

}  // namespace DataConverter

namespace DataHelper {
// Returns the numbers from 1 to `number` in random order. No number is at its own place: the first is never
// 1, the second never 2.
std::vector<int> GetRandomArray(int number);
}  // namespace DataHelper

// The English names from which a child can choose one.
namespace DataList {
inline constexpr std::array<std::string_view, 9> boyEngName{"Aaron",  "Abel", "Adam",   "Adrian", "Alan",
                                                            "Albert", "Alex", "Alfred", "Alva"};
inline constexpr std::array<std::string_view, 9> girlEngName{
    "Abby", "Ada", "Adelaide", "Adeline", "Ailsa", "Aimee", "Alexandra", "Alice", "Alina"};
}  // namespace DataList

// The contents of a level's configuration file.
struct ConfigInfo {
  std::string words;  // the words of the level, separated by ","
};

}  // namespace sprout
