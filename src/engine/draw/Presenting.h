#pragma once
// The functions of the window for the renderer and the main loop.

#include "engine/core/Geometry.h"

namespace sprout::Window {

Vec2 WholeSize();    // the size of the whole window, with the strips beside the scene, in real pixels
Matrix FromScene();  // transforms the scene's pixels to real ones

// For tools: while the window is unwatched, painting does everything except filling pixels.
void SetWatched(bool isWatched);

// True if the processor fills the pixels and the last frame is kept. Then only changes need to be painted.
bool KeepsPixels();
bool HasLostPixels();

double SecondsWithoutInput();    // 0 while a finger or mouse button is down
void WaitForInput(double most);  // returns at the next input, or after so many seconds

}  // namespace sprout::Window
