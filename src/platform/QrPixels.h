#pragma once
// Draws QR codes in black on white, with a white margin. Each small square of the code is a whole number of
// pixels wide. Any thread may call it.
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

// Returns the pixels of a QR code, row by row, beginning with the lowest row. If the text is empty or too
// long for this size, the result is empty.
std::vector<Pixel> QrPixels(const std::string& text, int width, int height);

}  // namespace sprout
