#pragma once
// Places for things that depend on the shape of the screen. Scenes usually say this in their "pad" part;
// these are for what moves or is made later, and for scenes that name them.
#include "engine/draw/Canvas.h"

namespace sprout {

namespace ScreenFixedUtil {
// Moves a thing in the world outwards, so that it keeps its distance from the edge of a wide screen.
void Fixed(Object* needFixedItem);
void Fixed(Object* needFixedItem, Vec2 offset);  // of the corner for which it was placed
}  // namespace ScreenFixedUtil

namespace TouchUtil {
Vec3 GetCurrentPlatformClickPosition(const Camera* camera);  // in the world
}  // namespace TouchUtil

// Keeps a part of the user interface over something in the world.
class follow : public Component {
 public:
  Ref<Object> target, UI;
  Ref<Canvas> UI_canvas;  // none: the one on which it lies
  Vec3 offset;
  void LateUpdate() override;
};

// Canvases follow the width of screens that are narrower than their design, else the height.
class UICanvasFixed : public Component {
 public:
  float standard_width = 1920, standard_height = 1080;
  bool Fixed(Vec2 screen);
  void Start() override;
};

// A canvas whose `match` depends on the shape of the screen.
class CanvasByShape : public Component {
 public:
  float pad = 1, usual = 1, wide = 1;
  void Awake() override;
};

// For scenes that keep nothing but what is stored: when the window has been dragged to another shape, the
// scene is loaded again to fill it, but never while a film plays, somebody types, or a box, a form or a
// parents' page lies over it. Where games play in the same scene, it lies on what they hide.
class ReopensForShape : public Component {
 public:
  void Awake() override;
  void Update() override;

 private:
  bool IsCovered() const;

  size_t ownInputs = 0;  // a search field, say; further ones belong to what lies over the scene
  Vec2 wanted;
  double changed = 0;  // when that size was last another one, or could not be taken
};

// The size for a shape of the screen, which is its width for one of height, cut to two decimals.
struct DeviceSpecs {
  Vec2 resolution, setToValue;
};
float ShapeKey(Vec2 screen);
namespace CanvasFixedUtil {
void SetResolution(Object* canvas);
}
class CanvasFixed : public Component {
 public:
  std::vector<DeviceSpecs> specs;  // none: the usual ones
  void Start() override;
};

class CanvasGlobal : public Component {  // survives scene changes, in the size of pinyin screens
 public:
  void Awake() override;
};
class CanvasBackUtils : public Component {  // the back button's size and place
 public:
  void Awake() override;
};
// Adds what an object needs for its role.
class UIComponentFixed : public Component {
 public:
  enum Mask { None, Canvas, Text, Button, Image };
  Mask mask = None;
  void ScanComponent();
  void Awake() override { ScanComponent(); }
  void Start() override;  // it goes a second later
};
class Native2DLayerScaler : public Component {
 public:
  Ref<Object> referenceCanvas;
  void Start() override;
};

}  // namespace sprout
