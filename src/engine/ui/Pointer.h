#pragma once
// Input: the one finger or the mouse's left button, and two keys. Whoever is touched is asked from the front
// to the back: first the user interface, then hit shapes in the world. Points are pixels from the lower left.
#include "engine/core/Object.h"

namespace sprout {

struct WindowEvent;

struct PointerEvent {
  Vec2 pixel, pressedAt;
  Vec2 moved;                 // pixels since the last event
  Object* touched = nullptr;  // the frontmost object at this point, none on empty ground
  bool cancelled = false;     // a release that is no tap: it was dragged, or the window lost the pointer
  Vec2 On(const Object& object) const;  // the point in an object's own coordinates
  Vec2 World(const Object& object) const;
};

// For components that want touches of their object. A touch belongs to the nearest object, from the touched
// one upwards, of which one component takes it; then all of them hear of it. The same goes for drags.
class PointerTarget {
 public:
  virtual ~PointerTarget() = default;
  virtual void OnPointerEnter(const PointerEvent&) {}
  virtual void OnPointerExit(const PointerEvent&) {}

  virtual bool TakesTouch(const PointerEvent&) { return true; }
  virtual void OnPointerDown(const PointerEvent&) {}
  virtual void OnPointerUp(const PointerEvent&) {}     // wherever the finger is by then
  virtual void OnPointerClick(const PointerEvent&) {}  // pressed and released here, not dragged

  virtual bool TakesDrag(const PointerEvent&) { return false; }  // asked again until somebody does
  virtual void OnBeginDrag(const PointerEvent&) {}
  virtual void OnDrag(const PointerEvent&) {}
  virtual void OnEndDrag(const PointerEvent&) {}
  virtual bool OnWheel(Vec2 /*turns*/) { return false; }  // true: it was for me

  // Which part of its object can be touched, in own coordinates: by default its rectangle.
  virtual bool Covers(Vec2 point) const;
};

// A visible component that can cover what is behind it.
class TouchSurface {
 public:
  virtual ~TouchSurface() = default;
  virtual bool CatchesTouches() const = 0;
};

namespace Pointer {
Vec2 Position();
bool IsDown();
bool WentDown();  // in this frame, the same for everybody; never together with WentUp
bool WentUp();
Vec2 PressedAt();
Vec2 World();  // the position through the main camera

bool IsPressed(const Object& object);  // the finger went down on it or on something below it
Object* Touched();                     // the frontmost object under the pointer, UI or hit shape
bool IsOverUi();
// A press on what lies behind the user interface: what games with their own point tests ask.
bool WentDownOnWorld();

// The control that was pressed last; a press beside all controls clears it, before the frame's updates.
Object* Selected();
void Select(Object* object);

// Hit shapes: the frontmost one at a pixel, or none. Returns the finder that was in use.
using ShapeFinder = Object* (*)(Vec2 pixel);
ShapeFinder SetShapeFinder(ShapeFinder find);
void Cancel();  // lets go of whatever is pressed, without a tap
}  // namespace Pointer

enum class Key { Space, Escape };
namespace Keys {
bool WentDown(Key key);  // in this frame, and not typed into a text
}

// The selected control gets what is typed.
class TypingTarget {
 public:
  virtual ~TypingTarget() = default;
  virtual void OnSelected(bool selected) = 0;
  virtual void OnTyped(const WindowEvent& event) = 0;
};

// Simulates a finger, for tools; pixels count from the top left.
namespace Finger {
void Press(float x, float y);
void Move(float x, float y);
void Release();
void Tap(float x, float y);
}  // namespace Finger

// The user has closed the window; whoever runs the frames ends the program.
bool WantsToQuit();

}  // namespace sprout
