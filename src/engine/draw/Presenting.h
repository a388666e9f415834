#pragma once
// The functions of the window for the renderer and the main loop.

#include "engine/core/Geometry.h"

namespace sprout::Window {

Vec2 WholeSize();    // the size of the whole window, with the strips beside the scene, in real pixels
Matrix FromScene();  // transforms the scene's pixels to pixels of the real window

// For tools that need no picture: with `false`, painting does everything except for filling pixels.
void SetWatched(bool isWatched);

// True if the processor fills the pixels and the last frame is kept. Then only changed areas need to be
// repainted.
bool KeepsPixels();
bool HasLostPixels();

double SecondsWithoutInput();    // the seconds since the last input; 0 while a finger or mouse button is down
void WaitForInput(double most);  // returns at the next input event, or after so many seconds

}  // namespace sprout::Window
