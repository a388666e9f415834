#pragma once
// The chapters of a lesson's film, shown as small pictures along the progress bar. They are listed in the
// file "video.txt" beside the film.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

struct VideoSliceInfo {
  int frame = 0;
  std::string image;  // file name in the folder "slice/"
};
struct VideoConfigInfo {
  int lessonframeCount = 0;
  std::vector<VideoSliceInfo> lessonslice;
};

// Replaces the children of `bar` by a button for each chapter. Shows none if the text can't be read, and
// skips chapters whose picture is missing. `pathOf` returns the path of "slice/NAME".
void ShowChapters(Object& bar, std::string_view configText,
                  const std::function<std::string(std::string)>& pathOf,
                  const std::function<void(int frame)>& choose);

}  // namespace sprout
