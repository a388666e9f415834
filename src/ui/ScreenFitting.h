#pragma once
// Adapts positions and sizes to the shape of the screen. Scene files have a "pad" part for that. Use these
// for things that move or are created later, and in scenes that name them.
#include "engine/draw/Canvas.h"

namespace sprout {

namespace ScreenFixedUtil {
// Moves an object in the world outwards, so that it keeps its distance from the edge on wide screens.
void Fixed(Object* needFixedItem);
// `offset` is the corner of the view for which the object was placed.
void Fixed(Object* needFixedItem, Vec2 offset);
}  // namespace ScreenFixedUtil

namespace TouchUtil {
Vec3 GetCurrentPlatformClickPosition(const Camera* camera);  // the pointer's position in the world
}  // namespace TouchUtil

// Keeps a widget above an object in the world.
class follow : public Component {
 public:
  Ref<Object> target, UI;
  Ref<Canvas> UI_canvas;  // the widget's canvas; none: the nearest one above it
  Vec3 offset;
  void LateUpdate() override;
};

// Scales a canvas by its width on screens narrower than the design, otherwise by its height.
class UICanvasFixed : public Component {
 public:
  float standard_width = 1920, standard_height = 1080;
  bool Fixed(Vec2 screen);
  void Start() override;
};

// Sets a canvas's `match` according to the shape of the screen.
class CanvasByShape : public Component {
 public:
  float pad = 1, usual = 1, wide = 1;
  void Awake() override;
};

// Reloads the scene after the window was dragged to another shape, so that it fills the window. Use it only
// in scenes that lose nothing by this. It waits while a film plays, somebody types, or a box, form or
// parents' page is open. If games run in the same scene, put it on an object that they hide.
class ReopensForShape : public Component {
 public:
  void Awake() override;
  void Update() override;
  // Tells whether this component has just reloaded its scene, so that the scene can restore what was open.
  bool HasReopened() const { return reopened; }

 private:
  bool IsCovered() const;

  bool reopened = false;

  // The number of the scene's own text fields; further ones belong to forms in front of it.
  size_t ownInputs = 0;
  Vec2 wanted;
  double changed = 0;  // the time of the last change of the window's size, or of the last attempt to reload
};

// A reference size for one shape of the screen. The shape is width divided by height, cut to two decimals.
struct DeviceSpecs {
  Vec2 resolution, setToValue;
};
float ShapeKey(Vec2 screen);
namespace CanvasFixedUtil {
void SetResolution(Object* canvas);
}
class CanvasFixed : public Component {
 public:
  std::vector<DeviceSpecs> specs;  // reference sizes; if empty, the default ones are used
  void Start() override;
};

// A canvas that survives scene changes and has the size of pinyin's screens.
class CanvasGlobal : public Component {
 public:
  void Awake() override;
};
class CanvasBackUtils : public Component {  // sets the size and position of the back button
 public:
  void Awake() override;
};
// Adds the component that the object needs for its role.
class UIComponentFixed : public Component {
 public:
  enum Mask { None, Canvas, Text, Button, Image };
  Mask mask = None;
  void ScanComponent();
  void Awake() override { ScanComponent(); }
  void Start() override;  // removes itself from the object after a second
};
class Native2DLayerScaler : public Component {
 public:
  Ref<Object> referenceCanvas;
  void Start() override;
};

}  // namespace sprout
