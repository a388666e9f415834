#pragma once
// Functions of the window that only the renderer and the main loop use.

#include "engine/core/Geometry.h"

namespace sprout::Window {

// The size of the whole window in pixels of the display, including the strips beside the scene.
Vec2 WholeSize();
Matrix FromScene();  // transforms pixels of the scene to pixels of the whole window

// For tools that need no picture: with `false`, painting does everything except for filling pixels.
void SetFillsPixels(bool on);

// True if the processor fills the pixels and the last frame is kept. Then only changed areas need to be
// repainted.
bool KeepsPixels();
bool HasLostPixels();

double SecondsWithoutInput();    // the seconds since the last input; 0 while a finger or mouse button is down
void WaitForInput(double most);  // waits for the next input event, but at most so many seconds

}  // namespace sprout::Window
