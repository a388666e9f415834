#pragma once
// Draws the outlines of strokes into pictures, so that characters need no picture files for their strokes.
#include <memory>
#include <span>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

// A square picture of closed outlines, filled and antialiased. Their points are in pixels from its middle.
std::shared_ptr<Picture> StrokePicture(std::span<const std::vector<Vec2>> outlines, int size, Color color);

}  // namespace sprout
