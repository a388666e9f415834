#pragma once
// The calendar clock and the random number source, both replaceable, so that tests can choose the day and
// repeat a game.
#include <cstdint>
#include <ctime>
#include <string>
#include <utility>

namespace sprout {

namespace Clock {
double Unix();  // the current time in seconds since 1970, with fractions; after Set, the simulated time
std::tm Local(double unix);  // converts seconds since 1970 to a date in the device's time zone
inline std::tm Today() { return Local(Unix()); }
int DayOfYear();  // the day of the year, from 1 to 366
// Formats a time as text, in the device's time zone.
std::string Text(double unix, const char* form = "%Y-%m-%d %H:%M:%S");
double Uptime();               // seconds since the program started, unaffected by changes of the date
void Set(double unix);         // sets the clock to a simulated time, from which it runs on
void Advance(double seconds);  // lets the simulated time pass; called in each frame
void Reset();                  // undoes Set: the clock shows the machine's time again
double CpuSeconds();           // the processor time that the current thread has used, in seconds
}  // namespace Clock

namespace Chance {
void Seed(uint64_t seed);
int Int(int from, int below);  // a random integer from `from` to `below` - 1; `from` if `below` isn't greater
float Float(float from = 0, float to = 1);
template <class List>
void Shuffle(List& list) {
  for (int i = static_cast<int>(list.size()) - 1; i > 0; --i) std::swap(list[i], list[Int(0, i + 1)]);
}
}  // namespace Chance

}  // namespace sprout
