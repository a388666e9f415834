#pragma once
// The renderer: sorts everything visible into the draw list and draws the frame.
#include <memory>
#include <span>

#include "engine/draw/Camera.h"
#include "engine/draw/Visual.h"

namespace sprout {

struct Drawn {
  Visual* visual;
  Camera* camera;  // none on a screen canvas, where world positions are screen pixels
};
// From the back to the front, over all cameras that paint on the screen. Valid until something changes.
std::span<const Drawn> DrawingOrder();

// Whether no mask above the object hides the point.
bool IsInsideMasks(const Object& object, Vec2 worldPoint);

// Paints the present state and reads it back, whether or not something has changed.
std::shared_ptr<Picture> CaptureScreen();
void PaintFrame();          // the frame calls it; returns at once when nothing has changed
inline int paintEvery = 1;  // for tools that look at few frames

// For tools: what the last painted frame was made of.
struct DrawingFigures {
  int visuals = 0, calls = 0;
  int pixels = 0;  // that were painted again, where only changes are
  double milliseconds = 0;
  double cardSeconds = 0;  // processor time of handing it to the graphics card
  bool shown = false;      // a new scene waits a moment for its pictures
};
DrawingFigures LastDrawing();

}  // namespace sprout
