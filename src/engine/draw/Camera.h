#pragma once
// A camera: shows a part of the world on the screen or in a render target. Its object's position is the
// centre.
#include <cstdint>
#include <vector>

#include "engine/core/Object.h"
#include "engine/draw/Draw.h"

namespace sprout {

void RefitCanvases();  // updates the size of all canvases after a camera or the screen has changed

class Camera : public Component {
 public:
  // Half the height of the view in world units; the width follows from the shape of the screen.
  Repaints<float, RefitCanvases> size = HalfViewHeight;
  Repaints<int> depth;              // cameras with a higher depth paint later
  Repaints<uint32_t> layers = ~0u;  // a bit mask of the object layers that the camera shows
  // If true, the camera first fills its view with the background colour. The camera with the lowest depth
  // always does.
  Repaints<bool> clears = true;
  Repaints<Color> background = Color{0, 0, 0, 1};
  // The render target; without one the camera paints on the screen.
  Repaints<std::shared_ptr<Picture>, RefitCanvases> target;

  Camera();
  ~Camera() override;
  // The main camera: an enabled one on an object with the tag "MainCamera", or else the first camera that
  // paints on the screen.
  static Camera* Main();
  static const std::vector<Camera*>& All();  // all cameras in the order of their creation

  Vec2 PixelSize() const;  // the size of the screen or the render target in pixels
  float Aspect() const { return PixelSize().x / PixelSize().y; }
  Vec2 ViewSize() const { return {2 * size * Aspect(), 2 * size}; }  // the view's size in world units
  Box View() const;              // the axis-aligned box around the visible part of the world
  Matrix WorldToScreen() const;  // transforms world coordinates to pixels, which count from the lower left
  Vec2 WorldToScreen(Vec2 point) const { return WorldToScreen() * point; }
  Vec2 ScreenToWorld(Vec2 pixel) const { return WorldToScreen().Inverse() * pixel; }
  bool Shows(int layer) const { return layers >> (layer & 31) & 1; }

  // Paints the camera's view at once, even if the camera is disabled. For pictures that are made once and
  // read back.
  void Render();
};

}  // namespace sprout
