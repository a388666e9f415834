#pragma once
// Input from one finger or the left mouse button, and from the keys Space and Escape. Touches go to the
// frontmost object: first to the user interface, then to hit shapes in the world. Points are in pixels from
// the lower left.
#include "engine/core/Object.h"

namespace sprout {

struct WindowEvent;

struct PointerEvent {
  Vec2 pixel, pressedAt;
  Vec2 moved;                 // the movement in pixels since the last pointer event
  Object* touched = nullptr;  // the frontmost object under the pointer; null if there is none
  // True if a release is no tap, because of a drag or because the window lost the pointer.
  bool cancelled = false;
  Vec2 On(const Object& object) const;  // converts the pointer's position to the object's own coordinates
  Vec2 World(const Object& object) const;
};

// The interface of components that receive touches. A touch goes to the touched object, or else to its
// nearest ancestor with a component that accepts it. All such components of that object are called. Drags are
// handled in the same way.
class PointerTarget {
 public:
  virtual ~PointerTarget() = default;
  virtual void OnPointerEnter(const PointerEvent&) {}
  virtual void OnPointerExit(const PointerEvent&) {}

  virtual bool TakesTouch(const PointerEvent&) { return true; }
  virtual void OnPointerDown(const PointerEvent&) {}
  // Called when the finger is released, even outside of the object.
  virtual void OnPointerUp(const PointerEvent&) {}
  // Called for a tap: a press and release on the object without a drag.
  virtual void OnPointerClick(const PointerEvent&) {}

  // Called when a drag begins, on one component after the other until one returns true.
  virtual bool TakesDrag(const PointerEvent&) { return false; }
  virtual void OnBeginDrag(const PointerEvent&) {}
  virtual void OnDrag(const PointerEvent&) {}
  virtual void OnEndDrag(const PointerEvent&) {}
  // Handles the mouse wheel; returns true if the component has used the event.
  virtual bool OnWheel(Vec2 /*turns*/) { return false; }

  // True if the point is in the touchable area, which by default is the object's rectangle. The point is in
  // the object's own coordinates.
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
// True during the whole frame in which the press began. WentDown and WentUp are never true in the same frame.
bool WentDown();
bool WentUp();
Vec2 PressedAt();
Vec2 World();  // the pointer's position in the world, as the main camera shows it

bool IsPressed(const Object& object);  // true if the press began on the given object or below it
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
void Cancel();  // ends the current press, which then doesn't count as a tap
}  // namespace Pointer

enum class Key { Space, Escape };
namespace Keys {
// True in the frame in which the key was pressed, unless it was typed into a text field.
bool WentDown(Key key);
}  // namespace Keys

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
