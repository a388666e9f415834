#pragma once
// The root of a user interface: a rectangle that fills a camera's view or the screen. Everything in it is
// measured in design pixels, which are scaled to the screen. The canvas sets its object's position, size and
// scale.
#include "engine/draw/Camera.h"

namespace sprout {

enum class CanvasKind {
  Camera,  // the canvas fills the view of one camera, and only that camera shows it
  Screen,  // the canvas lies in front of all cameras; its world positions are screen pixels
  World,   // the canvas is a plain rectangle in the world
};

class Canvas final : public Component, public Arranger {
 public:
  Repaints<CanvasKind, RefitCanvases> kind = CanvasKind::Camera;
  // The camera whose view the canvas fills; none: the main camera.
  Repaints<Ref<Camera>, RefitCanvases> camera;
  Repaints<int> sortingLayer, order;
  // Only for a canvas inside another one. True: it is sorted by its own layer and order; false: by those of
  // the outer canvas.
  Repaints<bool> ownOrder = false;

  // The canvas's reference size in design pixels. `match` tells which side always keeps this size: 0 the
  // width, 1 the height. Values in between are a compromise.
  Repaints<Vec2, RefitCanvases> design = Vec2{DesignWidth, DesignHeight};
  Repaints<float, RefitCanvases> match = 1;
  // The number of screen pixels for each design pixel; 0: computed from `design` and `match`.
  Repaints<float, RefitCanvases> factor = 0;

  bool yieldsToShapes = false;  // if true, hit shapes in front of the canvas receive touches before it

  Canvas();
  ~Canvas() override;
  bool IsRoot() const;
  // The camera that shows the canvas; null for a canvas that covers the whole screen.
  Camera* GetCamera() const;
  // The canvas that contains the object: the nearest one on the object or above it.
  static Canvas* Of(const Object& object);
  Canvas* Root();
  float ScreenScale() const;  // the number of screen pixels for each design pixel

  void Arrange() override;

 private:
  friend void RefitCanvases();
  struct Fit {
    Vec2 position, size;
    float rotation = 0, scale = 1;
    bool operator==(const Fit&) const = default;
  };
  Fit ComputeFit() const;
  Fit fitted;
};

}  // namespace sprout
