#pragma once
// Functions that video players use to show the time and to choose the next video.
#include <string>

namespace sprout {

// Formats a video's position and length, such as "01:05/03:20", or "00:01:05/00:03:20" if `withHours` is
// true. Without `withHours`, whole hours are left out: 1:01:05 gives "01:05".
std::string VideoTimeText(double position, double duration, bool withHours = false);
// Formats a number of seconds as minutes and seconds, such as "1:05".
std::string getTimeString(int seconds);

// Returns the index of the next video in a list with `count` videos. The first video follows the last one.
inline int NextVideo(int index, int count) { return index + 1 < count ? index + 1 : 0; }

}  // namespace sprout
