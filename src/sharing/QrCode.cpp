/*
 * Builds a square picture with sides of `size` pixels, and turns an empty pixel list into null.
 */
#include "sharing/QrCode.h"

#include "platform/QrPixels.h"

namespace sprout {

std::shared_ptr<Picture> QrPicture(const std::string& text, int size) {
  std::vector<Pixel> pixels = QrPixels(text, size, size);
  return pixels.empty() ? nullptr : Picture::FromPixels(size, size, std::move(pixels));
}

}  // namespace sprout
