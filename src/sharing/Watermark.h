#pragma once
// Draws a small picture into a corner of a poster.
#include "engine/draw/Picture.h"

namespace sprout {

enum class WaterMarkConrner { uperLeft, uperRight, lowerLeft, lowerRight };

// `dis` is the distance from that corner in whole pixels. Returns `backTextrue`.
Picture& TextureOverlay(Picture& backTextrue, const Picture& upTeture, WaterMarkConrner w, Vec2 dis);

}  // namespace sprout
