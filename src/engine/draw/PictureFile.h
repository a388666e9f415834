#pragma once
// Reads and writes PNG and JPEG files, and converts between their straight colours and the engine's
// premultiplied ones. Any thread may call this.
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"
#include "engine/draw/Picture.h"

namespace sprout {

struct PixelRows {
  int width = 0, height = 0;
  std::vector<Pixel> pixels;  // the pixels row by row from the bottom
};

// The greatest number of pixels that are decoded. A file of a few bytes can claim to be of any size.
constexpr int64_t MostPixels = 1 << 24, MostInPhoto = 1 << 26;
// The limit for avatars. It is lower, because strangers choose these pictures, and a list shows many at once.
constexpr int64_t MostInAvatar = 1 << 22;
Result<PixelRows> ReadPictureFile(std::string_view bytes, int64_t mostPixels = MostPixels);
// Checks only the file's structure and doesn't decode it, which can take minutes even for a small file.
bool LooksLikePicture(std::string_view bytes, int64_t mostPixels);
// Reads a picture's size without its pixels. Returns 0 × 0 if that would require reading the whole file.
PixelRows SizeInFile(std::string_view bytes);
std::string WritePng(const PixelRows& rows);
// Transparent parts become white, because JPEG has no transparency.
std::string WriteJpeg(const PixelRows& rows, int quality);

}  // namespace sprout
