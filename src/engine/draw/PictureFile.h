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

// A few bytes can claim any size.
constexpr int64_t MostPixels = 1 << 24, MostInPhoto = 1 << 26;
constexpr int64_t MostInAvatar = 1 << 22;  // lists show many at once, and anybody may choose what others see
Result<PixelRows> ReadPictureFile(std::string_view bytes, int64_t mostPixels = MostPixels);
// By its outer form alone: a small file can take minutes to decode.
bool LooksLikePicture(std::string_view bytes, int64_t mostPixels);
PixelRows SizeInFile(std::string_view bytes);  // without pixels; 0 × 0 when only reading it all would tell
std::string WritePng(const PixelRows& rows);
std::string WriteJpeg(const PixelRows& rows, int quality);  // on white

}  // namespace sprout
