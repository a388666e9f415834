#pragma once
// A camera: shows a part of the world on the screen or in a render target. It stands where its object is.
#include <cstdint>
#include <vector>

#include "engine/core/Object.h"
#include "engine/draw/Draw.h"

namespace sprout {

void RefitCanvases();  // after a change of a camera or of the screen; see Canvas

class Camera : public Component {
 public:
  // Half the height of the view in units; the width follows from the shape of the screen.
  Repaints<float, RefitCanvases> size = HalfViewHeight;
  Repaints<int> depth;              // the higher, the later it paints
  Repaints<uint32_t> layers = ~0u;  // one bit for each layer of objects that it shows
  Repaints<bool> clears = true;     // paints its background first; the lowest one does so in any case
  Repaints<Color> background = Color{0, 0, 0, 1};
  // Paints on this picture instead of the screen.
  Repaints<std::shared_ptr<Picture>, RefitCanvases> target;

  Camera();
  ~Camera() override;
  // The running one on an object with the tag "MainCamera", else the first that paints on the screen.
  static Camera* Main();
  static const std::vector<Camera*>& All();  // in the order in which they were made

  Vec2 PixelSize() const;  // of the screen or the target
  float Aspect() const { return PixelSize().x / PixelSize().y; }
  Vec2 ViewSize() const { return {2 * size * Aspect(), 2 * size}; }  // in units
  Box View() const;                                                  // upright box around what it shows
  Matrix WorldToScreen() const;                                      // pixels count from the lower left
  Vec2 WorldToScreen(Vec2 point) const { return WorldToScreen() * point; }
  Vec2 ScreenToWorld(Vec2 pixel) const { return WorldToScreen().Inverse() * pixel; }
  bool Shows(int layer) const { return layers >> (layer & 31) & 1; }

  // Paints at once, also while disabled: for pictures that are made once and then read back.
  void Render();
};

}  // namespace sprout
