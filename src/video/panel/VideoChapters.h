#pragma once
// The chapters of a lesson's film. Each chapter is a small picture on the film's progress bar; a tap on it
// jumps to the chapter. The file "video.txt" beside the film lists the chapters.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

struct VideoSliceInfo {
  int frame = 0;
  std::string image;  // name of the chapter's picture file in the folder "slice/"
};
struct VideoConfigInfo {
  int lessonframeCount = 0;
  std::vector<VideoSliceInfo> lessonslice;
};

// Creates a button for each chapter on the progress bar `bar`. Creates none if `configText` can't be parsed,
// and skips chapters without a picture. `pathOf` receives a name such as "slice/1.png" and returns the path
// of this file.
void ShowChapters(Object& bar, std::string_view configText,
                  const std::function<std::string(std::string)>& pathOf,
                  const std::function<void(int frame)>& choose);

}  // namespace sprout
