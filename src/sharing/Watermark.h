#pragma once
// Draws a small picture, such as a QR code, into a corner of a poster.
#include "engine/draw/Picture.h"

namespace sprout {

enum class WaterMarkConrner { uperLeft, uperRight, lowerLeft, lowerRight };

// Draws `upTeture` into the corner `w` of the poster `backTextrue` and returns the poster. `dis` is the
// distance from this corner in pixels.
Picture& TextureOverlay(Picture& backTextrue, const Picture& upTeture, WaterMarkConrner w, Vec2 dis);

}  // namespace sprout
