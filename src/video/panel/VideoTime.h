#pragma once
// Formats positions in a video for players.
#include <string>

namespace sprout {

// "01:05/03:20", or with hours "00:01:05/00:03:20". Without `withHours`, full hours are dropped. Seconds are
// rounded to a tenth first.
std::string VideoTimeText(double position, double duration, bool withHours = false);
std::string getTimeString(int seconds);  // formats minutes and seconds, such as "1:05"

// The index of the video after `index` in a list; after the last one, the first.
inline int NextVideo(int index, int count) { return index + 1 < count ? index + 1 : 0; }

}  // namespace sprout
