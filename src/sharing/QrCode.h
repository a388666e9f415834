#pragma once
// A QR code as a picture; none when the text is empty or does not fit.
#include <memory>
#include <string>

#include "engine/draw/Picture.h"

namespace sprout {

std::shared_ptr<Picture> QrPicture(const std::string& text, int size);

}  // namespace sprout
