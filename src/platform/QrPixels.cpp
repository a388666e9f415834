#include "platform/QrPixels.h"

#include <qrencode.h>

#include <algorithm>

namespace sprout {

std::vector<Pixel> QrPixels(const std::string& text, int width, int height) {
  // The width of the white margin around the QR code, measured in the small squares of the code. It can be
  // narrow, because posters put a white frame around the picture.
  constexpr int QuietZone = 2;
  const std::unique_ptr<QRcode, void (*)(QRcode*)> code(
      QRcode_encodeString8bit(text.c_str(), 0, QR_ECLEVEL_L), QRcode_free);
  const int step = code ? std::min(width, height) / (code->width + 2 * QuietZone) : 0;
  if (step < 1) return {};

  const int side = code->width * step, left = (width - side) / 2, bottom = (height - side) / 2;
  std::vector<Pixel> pixels(size_t(width) * height, Pixel{255, 255, 255, 255});
  for (int y = 0; y < side; ++y) {
    const unsigned char* row = code->data + (code->width - 1 - y / step) * code->width;
    for (int x = 0; x < side; ++x)
      if (row[x / step] & 1) pixels[size_t(bottom + y) * width + left + x] = {0, 0, 0, 255};
  }
  return pixels;
}

}  // namespace sprout
