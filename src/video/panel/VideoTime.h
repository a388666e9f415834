#pragma once
// Positions in a video as the players write them.
#include <string>

namespace sprout {

// "01:05/03:20", or with hours "00:01:05/00:03:20"; without them, hours are dropped. Seconds are rounded to a
// tenth first.
std::string VideoTimeText(double position, double duration, bool withHours = false);
std::string getTimeString(int seconds);  // "1:05"

// The video of a list that follows `index`; after the last one, or past it, the first.
inline int NextVideo(int index, int count) { return index + 1 < count ? index + 1 : 0; }

}  // namespace sprout
