#pragma once
// Draws a text as a QR code. Returns null if the text is empty or too long.
#include <memory>
#include <string>

#include "engine/draw/Picture.h"

namespace sprout {

std::shared_ptr<Picture> QrPicture(const std::string& text, int size);

}  // namespace sprout
