#pragma once
// The one window of the program, or a picture in memory when there is no display. Sizes and points are in
// pixels of the scene, counted from its bottom left.
//
// A scene keeps the size in pixels with which it began. When the window changes meanwhile, the finished
// picture is scaled, and strips fill the rest.
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/Geometry.h"
#include "engine/core/Result.h"
#include "engine/draw/Picture.h"

namespace sprout {

struct WindowSettings {
  std::string title;
  int width = 1559, height = 720;
  bool visible = true;  // without a display it is drawn in memory in any case
};

struct WindowEvent {
  enum Kind {
    Quit,
    Resized,
    FocusGained,
    FocusLost,
    Minimized,
    Restored,
    PointerDown,
    PointerMove,
    PointerUp,
    Wheel,
    KeyDown,
    KeyUp,
    TextTyped,     // finished text of the keyboard or the input method
    TextComposed,  // unfinished text of the input method; empty when it was given up
  };
  Kind kind = Quit;
  Vec2 point = {};        // pointer events; turns of the wheel
  std::string text = {};  // the typed text; the key's name, such as "Escape", "Space", "Backspace", "Left"
  int cursor = 0;         // inside composed text, in characters
  bool repeated = false, shift = false, control = false;
};

namespace Window {
// Opening it again changes its title and size.
Result<void> Open(const WindowSettings& settings);
void Close();
bool IsOpen();
bool HasFocus();
Vec2 Size();  // of the scene
// What a scene that begins now gets: the largest area between 4:3 and 7:3 in the middle of the window.
Vec2 NextSize();
void BeginScene();
void Resize(int width, int height);  // the window

// Events in their order; those of the user and those that tools and tests add behave alike.
bool NextEvent(WindowEvent& event);
void AddEvent(WindowEvent event);

// Shows the on-screen keyboard or the input method's list near the given place.
void StartTyping(Box place);
void StopTyping();
std::string Clipboard();
void SetClipboard(const std::string& text);

// Painting goes to the picture, or to the window without one, until the next call. A colour clears it first.
void PaintOn(Picture* target, std::optional<Color> clear);
std::shared_ptr<Picture> ReadBack();  // what is painted on the window since the last Present, without alpha
void Present();
}  // namespace Window

}  // namespace sprout
