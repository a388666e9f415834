#pragma once
// The window's side of the renderer and the main loop.

#include "engine/core/Geometry.h"

namespace sprout::Window {

Vec2 WholeSize();    // with the strips beside the scene, in real pixels
Matrix FromScene();  // from the scene's pixels to the real ones

// For tools: while nobody looks, painting on the window does all its work but for filling the pixels.
void SetWatched(bool isWatched);

// Whether the processor fills the pixels, and what it has painted stays for the next frame. Then it pays to
// paint only what has changed.
bool KeepsPixels();
bool HasLostPixels();

double SecondsWithoutInput();    // 0 while the pointer is down
void WaitForInput(double most);  // seconds

}  // namespace sprout::Window
