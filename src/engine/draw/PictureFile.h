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
  std::vector<Pixel> pixels;  // row by row from the bottom
};

// The most pixels that are decoded, because a few bytes can claim any size.
constexpr int64_t MostPixels = 1 << 24, MostInPhoto = 1 << 26;
// Lower for avatars: a list shows many at once, and strangers choose them.
constexpr int64_t MostInAvatar = 1 << 22;
Result<PixelRows> ReadPictureFile(std::string_view bytes, int64_t mostPixels = MostPixels);
// Checks only the file's structure, because decoding can take minutes even for a small file.
bool LooksLikePicture(std::string_view bytes, int64_t mostPixels);
// Reads the size without the pixels; 0 × 0 if that would take reading the whole file.
PixelRows SizeInFile(std::string_view bytes);
std::string WritePng(const PixelRows& rows);
std::string WriteJpeg(const PixelRows& rows, int quality);  // transparent parts become white

}  // namespace sprout
