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
  // True: opens a real window if there is a display; false: paints on a picture in memory.
  bool visible = true;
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
    TextTyped,     // finished text from the keyboard or the input method
    TextComposed,  // unfinished text of the input method; empty when the user cancels it
  };
  Kind kind = Quit;
  Vec2 point = {};  // the position of a pointer event in pixels, or the movement of the mouse wheel
  // The typed text, or the name of the key, such as "Escape", "Space", "Backspace", "Left".
  std::string text = {};
  int cursor = 0;  // the position of the cursor in the input method's unfinished text, in characters
  bool repeated = false, shift = false, control = false;
};

namespace Window {
// Opens the window. If it is open already, its title and size are changed.
Result<void> Open(const WindowSettings& settings);
void Close();
bool IsOpen();
Vec2 Size();  // the size of the scene's picture
// The size that the next scene will get: the largest area in the middle of the window with a shape between
// 4:3 and 7:3.
Vec2 NextSize();
void BeginScene();
void Resize(int width, int height);

// Takes the next event. Events from tools and tests behave like those of the user.
bool NextEvent(WindowEvent& event);
void AddEvent(WindowEvent event);

// Opens the on-screen keyboard, or places the input method's list of suggestions near the text field.
void StartTyping(Box place);
void StopTyping();
std::string Clipboard();
void SetClipboard(const std::string& text);

// Chooses the target of painting until the next call: a picture, or the window if it is null. A colour clears
// the target first.
void PaintOn(Picture* target, std::optional<Color> clear);
// Returns the pixels that were painted on the window since the last call of Present, without transparency.
std::shared_ptr<Picture> ReadBack();
void Present();
}  // namespace Window

}  // namespace sprout
