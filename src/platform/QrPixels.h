#pragma once
// QR codes, black on white, with a quiet zone and modules of whole pixels. Any thread may make one.
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

// Rows from the bottom. Empty when the text is empty or does not fit.
std::vector<Pixel> QrPixels(const std::string& text, int width, int height);

}  // namespace sprout
