#pragma once
// Draws QR codes: black on white, with a quiet zone, and with modules that are whole pixels wide. Any thread
// may call it.
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

// Returns the pixels of the QR code, row by row from the bottom. Empty if the text is empty or too long for
// the size.
std::vector<Pixel> QrPixels(const std::string& text, int width, int height);

}  // namespace sprout
