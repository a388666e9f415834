#pragma once
// The root of a user interface: a rectangle that always fills the view of a camera, or the screen, with the
// same number of design pixels. It sets its object's place, size and scale.
#include "engine/draw/Camera.h"

namespace sprout {

enum class CanvasKind {
  Camera,  // lies in the world before its camera, which alone shows it
  Screen,  // in front of all cameras; its world positions are screen pixels
  World,   // an ordinary rectangle in the world
};

class Canvas final : public Component, public Arranger {
 public:
  Repaints<CanvasKind, RefitCanvases> kind = CanvasKind::Camera;
  Repaints<Ref<Camera>, RefitCanvases> camera;  // none: the main camera
  Repaints<int> sortingLayer, order;
  // Inside another canvas: draw by its own numbers instead of that one's.
  Repaints<bool> ownOrder = false;

  // The size in design pixels is this one at the width (match 0) or at the height (match 1) of the view, or
  // something between the two.
  Repaints<Vec2, RefitCanvases> design = Vec2{DesignWidth, DesignHeight};
  Repaints<float, RefitCanvases> match = 1;
  Repaints<float, RefitCanvases> factor = 0;  // screen pixels for a design pixel; 0 leaves it to the above

  bool yieldsToShapes = false;  // hit shapes that are drawn in front of it are touched first

  Canvas();
  ~Canvas() override;
  bool IsRoot() const;
  Camera* GetCamera() const;                // none for a screen canvas
  static Canvas* Of(const Object& object);  // the nearest one, on the object or above
  Canvas* Root();
  float ScreenScale() const;  // screen pixels for a design pixel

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
