#pragma once
// Draws outlines into pictures, so that no character needs pictures of its strokes.
#include <memory>
#include <span>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

// Closed outlines in pixels from the middle of a square picture, filled with smooth edges.
std::shared_ptr<Picture> StrokePicture(std::span<const std::vector<Vec2>> outlines, int size, Color color);

}  // namespace sprout
