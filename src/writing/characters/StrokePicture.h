#pragma once
// Draws the outlines of strokes into pictures, so that characters need no picture files for their strokes.
#include <memory>
#include <span>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

// Returns a square picture of closed outlines, filled and antialiased. The outlines' points are in pixels
// from the middle of the picture.
std::shared_ptr<Picture> StrokePicture(std::span<const std::vector<Vec2>> outlines, int size, Color color);

}  // namespace sprout
