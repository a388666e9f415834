#include "engine/core/Clock.h"

#include <chrono>
#include <random>

namespace sprout {
namespace Clock {
static double chosen = -1, uptime = 0;
static const auto start = std::chrono::steady_clock::now();

double Unix() {
  if (chosen >= 0) return chosen;
  return std::chrono::duration<double>(std::chrono::system_clock::now().time_since_epoch()).count();
}
std::tm Local(double unix) {
  std::time_t seconds = static_cast<std::time_t>(std::floor(unix));
  std::tm parts{};
  localtime_r(&seconds, &parts);
  return parts;
}
int DayOfYear() { return Today().tm_yday + 1; }
std::string Text(double unix, const char* form) {
  std::tm parts = Local(unix);
  char text[100];
  return {text, std::strftime(text, sizeof text, form, &parts)};
}
double Uptime() {
  if (chosen >= 0) return uptime;
  return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}
void Set(double unix) { chosen = unix; }
void Advance(double seconds) {
  if (chosen >= 0) chosen += seconds;
  uptime += seconds;
}
void Reset() { chosen = -1; }
double CpuSeconds() {
  timespec time;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
}
}  // namespace Clock

namespace Chance {
static std::mt19937_64& source() {
  static std::mt19937_64 one(std::random_device{}());
  return one;
}
void Seed(uint64_t seed) { source().seed(seed); }
int Int(int from, int below) {
  return below <= from ? from : std::uniform_int_distribution<int>(from, below - 1)(source());
}
float Float(float from, float to) {
  return from + (to - from) * std::uniform_real_distribution<float>(0, 1)(source());
}
}  // namespace Chance
}  // namespace sprout
