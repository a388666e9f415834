#pragma once
// Reads and writes PNG and JPEG files. Colours in files are not premultiplied by alpha, while those in the
// engine are, so they are converted. Any thread may call these functions.
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"
#include "engine/draw/Picture.h"

namespace sprout {

struct PixelRows {
  int width = 0, height = 0;
  std::vector<Pixel> pixels;  // the picture's pixels, row by row from the bottom
};

// The greatest number of pixels that are decoded. A file of a few bytes can claim to be of any size.
constexpr int64_t MostPixels = 1 << 24, MostInPhoto = 1 << 26;
// The greatest number of pixels of a profile picture. It is lower than for other pictures, because strangers
// choose profile pictures, and a list shows many at once.
constexpr int64_t MostInAvatar = 1 << 22;
Result<PixelRows> ReadPictureFile(std::string_view bytes, int64_t mostPixels = MostPixels);
// Checks only the structure of a picture file. It doesn't decode the file, because that can take minutes even
// if the file is small.
bool LooksLikePicture(std::string_view bytes, int64_t mostPixels);
// Reads a picture's size without its pixels. Returns 0 × 0 if that would require reading the whole file.
PixelRows SizeInFile(std::string_view bytes);
std::string WritePng(const PixelRows& rows);
// Encodes pixels as a JPEG file. Transparent parts become white, because JPEG has no transparency.
std::string WriteJpeg(const PixelRows& rows, int quality);

}  // namespace sprout
