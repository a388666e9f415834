#pragma once
// The renderer: sorts everything visible into a draw list and draws the frame.
#include <memory>
#include <span>

#include "engine/draw/Camera.h"
#include "engine/draw/Visual.h"

namespace sprout {

struct Drawn {
  Visual* visual;
  // The camera that shows the component. Null on a canvas that covers the whole screen, where world positions
  // are screen pixels.
  Camera* camera;
};
// All visible components from back to front, for all cameras that paint on the screen. The list is valid
// until something changes.
std::span<const Drawn> DrawingOrder();

// True if the point is inside all masks that clip the object.
bool IsInsideMasks(const Object& object, Vec2 worldPoint);

// Takes a screenshot: paints the current state and reads the pixels back.
std::shared_ptr<Picture> CaptureScreen();
void PaintFrame();  // paints a frame if something has changed since the last one; called in each frame
inline int paintEvery = 1;  // for tools that need few pictures: only every n-th frame is painted

// For tools: statistics of the last painted frame.
struct DrawingStatistics {
  int visuals = 0, calls = 0;
  int pixels = 0;  // the number of repainted pixels, if only changed areas are repainted
  double milliseconds = 0;
  double cardSeconds = 0;  // the processor time for passing the frame to the graphics card, in seconds
  bool shown = false;  // false if the frame wasn't shown, because pictures of a new scene were still loading
};
DrawingStatistics LastDrawing();

}  // namespace sprout
