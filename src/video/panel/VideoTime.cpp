/*
 * Turns playback times into text.
 */
#include "video/panel/VideoTime.h"

#include <fmt/format.h>

#include <cmath>

namespace sprout {

std::string VideoTimeText(double position, double duration, bool withHours) {
  auto text = [withHours](double time) {
    // Rounds to tenths, then drops them: 64.97 gives 65, but 64.9 gives 64. So a tiny inaccuracy
    // doesn't show the previous second.
    const long seconds = std::lround(time * 10) / 10;
    const std::string hours = withHours ? fmt::format("{:02}:", seconds / 3600) : "";
    return fmt::format("{}{:02}:{:02}", hours, seconds / 60 % 60, seconds % 60);
  };
  return text(position) + "/" + text(duration);
}

std::string getTimeString(int seconds) { return fmt::format("{}:{:02}", seconds / 60, seconds % 60); }

}  // namespace sprout
