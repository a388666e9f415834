#pragma once
// Input: one finger or the mouse's left button, and two keys. Touches go to the frontmost object: first to
// the user interface, then to hit shapes in the world. Points are in pixels from the lower left.
#include "engine/core/Object.h"

namespace sprout {

struct WindowEvent;

struct PointerEvent {
  Vec2 pixel, pressedAt;
  Vec2 moved;                 // the movement in pixels since the last event
  Object* touched = nullptr;  // the frontmost object at this point; null if there is none
  bool cancelled = false;  // the release is no tap, because of a drag or because the window lost the pointer
  Vec2 On(const Object& object) const;  // the point in the object's own coordinates
  Vec2 World(const Object& object) const;
};

// The interface of components that receive touches. A touch goes to the touched object or else its nearest
// ancestor with a component that takes it; then all such components of that object are called. Drags work
// alike.
class PointerTarget {
 public:
  virtual ~PointerTarget() = default;
  virtual void OnPointerEnter(const PointerEvent&) {}
  virtual void OnPointerExit(const PointerEvent&) {}

  virtual bool TakesTouch(const PointerEvent&) { return true; }
  virtual void OnPointerDown(const PointerEvent&) {}
  virtual void OnPointerUp(const PointerEvent&) {}  // called wherever the finger is released
  // Called after a press and release on the object without a drag.
  virtual void OnPointerClick(const PointerEvent&) {}

  // Asked during a drag until a component takes it.
  virtual bool TakesDrag(const PointerEvent&) { return false; }
  virtual void OnBeginDrag(const PointerEvent&) {}
  virtual void OnDrag(const PointerEvent&) {}
  virtual void OnEndDrag(const PointerEvent&) {}
  virtual bool OnWheel(Vec2 /*turns*/) { return false; }  // returns true if it has used the event

  // The touchable area in own coordinates; by default the object's rectangle.
  virtual bool Covers(Vec2 point) const;
};

// The interface of visible components that can block touches to things behind them.
class TouchSurface {
 public:
  virtual ~TouchSurface() = default;
  virtual bool CatchesTouches() const = 0;
};

namespace Pointer {
Vec2 Position();
bool IsDown();
bool WentDown();  // true for the whole frame of the press; never in the same frame as WentUp
bool WentUp();
Vec2 PressedAt();
Vec2 World();  // the position in the world, seen by the main camera

bool IsPressed(const Object& object);  // true if the press began on this object or below it
Object* Touched();  // the frontmost object under the pointer, either a widget or a hit shape
bool IsOverUi();
// True if a press began on the world and not on the user interface. For games that test points themselves.
bool WentDownOnWorld();

// The control that was pressed last; null after a press outside of all controls. It is updated before the
// frame's Update calls.
Object* Selected();
void Select(Object* object);

// Sets the function that finds the frontmost hit shape at a pixel, and returns the former one.
using ShapeFinder = Object* (*)(Vec2 pixel);
ShapeFinder SetShapeFinder(ShapeFinder find);
void Cancel();  // ends a press without a tap
}  // namespace Pointer

enum class Key { Space, Escape };
namespace Keys {
bool WentDown(Key key);  // true for the frame of the press, unless the key was typed into a text field
}

// The interface of controls that receive typed text while they are selected.
class TypingTarget {
 public:
  virtual ~TypingTarget() = default;
  virtual void OnSelected(bool selected) = 0;
  virtual void OnTyped(const WindowEvent& event) = 0;
};

// For tools: simulates a finger. Pixels count from the top left.
namespace Finger {
void Press(float x, float y);
void Move(float x, float y);
void Release();
void Tap(float x, float y);
}  // namespace Finger

// True after the user has closed the window. The main loop then ends the program.
bool WantsToQuit();

}  // namespace sprout
