#pragma once
// Adapts positions and sizes to the shape of the screen. For fixed objects, the "pad" part of a scene file is
// enough. The components and functions here are for objects that move or are created later.
#include "engine/draw/Canvas.h"

namespace sprout {

namespace ScreenFixedUtil {
// Moves an object outwards, so that it keeps its distance from the edge of the screen on wide screens.
void Fixed(Object* needFixedItem);
// Moves an object outwards, so that it keeps its distance from the edge of the screen. `offset` is the
// position of the camera for which the object was placed.
void Fixed(Object* needFixedItem, Vec2 offset);
}  // namespace ScreenFixedUtil

namespace TouchUtil {
// The position of the pointer in world coordinates.
Vec3 GetCurrentPlatformClickPosition(const Camera* camera);
}  // namespace TouchUtil

// Keeps a widget of the user interface above a moving object of the game.
class follow : public Component {
 public:
  Ref<Object> target, UI;
  // The canvas that contains the widget; if empty, the nearest canvas above the widget.
  Ref<Canvas> UI_canvas;
  Vec3 offset;
  void LateUpdate() override;
};

// Scales a canvas. On screens narrower than the design, its width fits the screen; on all others, its height.
class UICanvasFixed : public Component {
 public:
  float standard_width = 1920, standard_height = 1080;
  bool Fixed(Vec2 screen);
  void Start() override;
};

// Sets the field `match` of a canvas according to the shape of the screen. It decides whether the canvas is
// scaled by its width or by its height.
class CanvasByShape : public Component {
 public:
  float pad = 1, usual = 1, wide = 1;
  void Awake() override;
};

// Reloads the scene after the window has got another size, so that the scene fills it and is sharp. It waits
// while a film plays, somebody types, or a box, form or parents' page is open. Use it only in scenes
// that lose nothing when they are reloaded. If games run in the same scene, put it on an object that is
// hidden during games.
class ReopensForShape : public Component {
 public:
  void Awake() override;
  void Update() override;
  // True if the scene was just reloaded for the new size of the window. The scene can then open again what
  // was open before.
  bool HasReopened() const { return reopened; }

 private:
  bool IsCovered() const;

  bool reopened = false;
  Vec2 wanted;  // the size that the scene would have if it was opened now
  // The time at which the window's size last changed, or at which reloading was last impossible.
  double changed = 0;
};

// The size of a canvas for one shape of the screen. The shape is the width divided by the height, cut to two
// decimals.
struct DeviceSpecs {
  Vec2 resolution, setToValue;
};
float ShapeKey(Vec2 screen);
namespace CanvasFixedUtil {
void SetResolution(Object* canvas);
}
class CanvasFixed : public Component {
 public:
  // The canvas sizes for different shapes of the screen; if empty, the default sizes are used.
  std::vector<DeviceSpecs> specs;
  void Start() override;
};

// Lets a canvas survive scene changes and gives it the same scale as the screens of the pinyin sub-app.
class CanvasGlobal : public Component {
 public:
  void Awake() override;
};
class CanvasBackUtils : public Component {  // sets the size and position of a screen's back button
 public:
  void Awake() override;
};
// Adds the component that `mask` names, such as a button or an image, to the object.
class UIComponentFixed : public Component {
 public:
  enum Mask { None, Canvas, Text, Button, Image };
  Mask mask = None;
  void ScanComponent();
  void Awake() override { ScanComponent(); }
  void Start() override;  // removes this component a second after the start, when its work is done
};
class Native2DLayerScaler : public Component {
 public:
  Ref<Object> referenceCanvas;
  void Start() override;
};

}  // namespace sprout
