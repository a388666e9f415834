#pragma once
// The chapters of a lesson's film, from the "video.txt" beside it: small pictures along the progress bar.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

struct VideoSliceInfo {
  int frame = 0;
  std::string image;  // in the folder "slice/"
};
struct VideoConfigInfo {
  int lessonframeCount = 0;
  std::vector<VideoSliceInfo> lessonslice;
};

// Puts a button for each chapter below `bar`, in place of all that is there. A text that cannot be read gives
// none, and a chapter without its picture is left out. `pathOf` finds "slice/NAME".
void ShowChapters(Object& bar, std::string_view configText,
                  const std::function<std::string(std::string)>& pathOf,
                  const std::function<void(int frame)>& choose);

}  // namespace sprout
