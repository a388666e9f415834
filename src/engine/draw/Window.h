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
  bool visible = true;  // if there is no display, the window is a picture in memory in any case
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
  Vec2 point = {};  // the position of a pointer event, or the turns of the wheel
  // The typed text, or the name of the key, such as "Escape", "Space", "Backspace", "Left".
  std::string text = {};
  int cursor = 0;  // the cursor's place in composed text, in characters
  bool repeated = false, shift = false, control = false;
};

namespace Window {
// Opens the window. Calling it again changes title and size.
Result<void> Open(const WindowSettings& settings);
void Close();
bool IsOpen();
bool HasFocus();
Vec2 Size();  // the size of the scene's picture
// The size that the next scene will get: the largest area in the middle of the window with a shape between
// 4:3 and 7:3.
Vec2 NextSize();
void BeginScene();
void Resize(int width, int height);  // resizes the window

// Takes the next event. Events from tools and tests behave like those of the user.
bool NextEvent(WindowEvent& event);
void AddEvent(WindowEvent event);

// Opens the on-screen keyboard, or places the input method's list near the text field.
void StartTyping(Box place);
void StopTyping();
std::string Clipboard();
void SetClipboard(const std::string& text);

// Chooses the target of painting until the next call: a picture, or the window if it is null. A colour clears
// the target first.
void PaintOn(Picture* target, std::optional<Color> clear);
// A copy of what was painted on the window since the last Present, without alpha.
std::shared_ptr<Picture> ReadBack();
void Present();
}  // namespace Window

}  // namespace sprout
