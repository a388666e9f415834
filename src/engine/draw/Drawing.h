#pragma once
// The renderer: sorts everything visible into a draw list and draws the frame.
#include <memory>
#include <span>

#include "engine/draw/Camera.h"
#include "engine/draw/Visual.h"

namespace sprout {

struct Drawn {
  Visual* visual;
  Camera* camera;  // null on a screen canvas, where world positions are screen pixels
};
// All visible components from back to front, over all cameras that paint on the screen. Valid until the next
// change.
std::span<const Drawn> DrawingOrder();

// True if no mask above the object hides the point.
bool IsInsideMasks(const Object& object, Vec2 worldPoint);

// Takes a screenshot: paints the current state and reads the pixels back.
std::shared_ptr<Picture> CaptureScreen();
void PaintFrame();          // called in each frame; returns at once if nothing has changed
inline int paintEvery = 1;  // for tools that look at few frames: paints only each n-th frame

// For tools: statistics of the last painted frame.
struct DrawingFigures {
  int visuals = 0, calls = 0;
  int pixels = 0;  // the number of pixels painted again, when only changes are painted
  double milliseconds = 0;
  double cardSeconds = 0;  // processor seconds for passing the frame to the graphics card
  bool shown = false;      // false while a new scene still waits for its pictures
};
DrawingFigures LastDrawing();

}  // namespace sprout
