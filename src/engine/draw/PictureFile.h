#pragma once
// PNG and JPEG files. Their colours are straight, ours are multiplied by alpha. Any thread may do this.
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"
#include "engine/draw/Picture.h"

namespace sprout {

struct PixelRows {
  int width = 0, height = 0;
  std::vector<Pixel> pixels;  // from the bottom
};

Result<PixelRows> ReadPictureFile(std::string_view bytes);
PixelRows SizeInFile(std::string_view bytes);  // without pixels; 0 × 0 when only reading it all would tell
std::string WritePng(const PixelRows& rows);
std::string WriteJpeg(const PixelRows& rows, int quality);  // on white

}  // namespace sprout
