#include "engine/draw/Layout.h"

#include "engine/draw/Window.h"

namespace sprout {

Layout LayoutFor(Vec2 size) {
  // Compares the ratio of width to height in whole hundredths, so that exactly 16:9 (1.77) counts as a phone.
  return size.y > 0 && std::floor(size.x / size.y * 100 + 0.001f) < 177 ? Layout::Pad : Layout::Phone;
}
Layout PresentLayout() { return Window::IsOpen() ? LayoutFor(Window::Size()) : Layout::Phone; }

}  // namespace sprout
