#include "engine/draw/Window.h"

#include <SDL.h>

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/core/Log.h"
#include "engine/core/ScreenVersion.h"
#include "engine/draw/PointerFinger.h"
#include "engine/draw/Presenting.h"
#include "engine/draw/Texture.h"

namespace sprout {
namespace {

SDL_Window* window = nullptr;
SDL_Renderer* renderer = nullptr;
int generation = 0;
bool focused = true, fillsPixels = true, keepsPixels = false, pointerDown = false;
int wholeFrames = 0;  // the number of coming frames that must be painted completely
std::chrono::steady_clock::time_point lastInput;
std::deque<WindowEvent> added;
std::shared_ptr<Picture> screen;  // the picture that replaces the window if there is no display
Vec2 sceneSize;                   // the size of the scene's picture; zero before the first scene
Box typedText;                    // where the text is typed, in the scene's pixels
// Set to OpenGL's glFinish if the window is never shown. Without this call, the driver would queue all
// frames.
void (*finishDrawing)() = nullptr;

template <class Function>
Function* GlFunction(const char* name) {
  return reinterpret_cast<Function*>(SDL_GL_GetProcAddress(name));
}

bool DrawsBySoftware() {
  constexpr unsigned GlRenderer = 0x1F01;
  auto* getString = GlFunction<const char*(unsigned)>("glGetString");
  const char* name = getString ? getString(GlRenderer) : nullptr;
  return name && (std::strstr(name, "llvmpipe") || std::strstr(name, "softpipe"));
}

// Tests whether the driver keeps the last frame after presenting it, which OpenGL doesn't guarantee.
bool PictureOutlastsPresent() {
  const Pixel painted{1, 2, 3, 255};
  SDL_SetRenderDrawColor(renderer, painted.r, painted.g, painted.b, painted.a);
  SDL_RenderClear(renderer);
  SDL_RenderPresent(renderer);
  Pixel found{};
  const SDL_Rect corner{0, 0, 1, 1};
  SDL_RenderReadPixels(renderer, &corner, SDL_PIXELFORMAT_RGBA32, &found, sizeof found);
  return found.r == painted.r && found.g == painted.g && found.b == painted.b;
}

struct Dropped {
  SDL_Texture* texture;
  Area slot;
  int generation;
};
std::mutex droppedGuard;
// Textures to free. The list is never destroyed, because static pictures add to it until the program ends.
auto& dropped = *new std::vector<Dropped>;

Error Failure(const char* what) {
  Error error{"The window cannot be opened.", fmt::format("{}: {}", what, SDL_GetError())};
  Window::Close();
  return error;
}

// Creates an OpenGL renderer. SDL's software renderer is ten times slower, even where OpenGL runs without a
// graphics card.
SDL_Renderer* CreateRenderer(bool waitForScreen) {
  for (const char* wanted : {"opengl", "opengles2"})
    for (int i = 0; i < SDL_GetNumRenderDrivers(); ++i) {
      SDL_RendererInfo info;
      if (SDL_GetRenderDriverInfo(i, &info) || std::string_view(info.name) != wanted) continue;
      Uint32 flags = SDL_RENDERER_ACCELERATED | (waitForScreen ? SDL_RENDERER_PRESENTVSYNC : 0);
      if (SDL_Renderer* made = SDL_CreateRenderer(window, i, flags)) return made;
    }
  return nullptr;
}

// Converts the scene's pixels to SDL's window coordinates, which count from the top left.
Matrix ToPoints() {
  int width = 1, height = 1;
  SDL_GetWindowSize(window, &width, &height);
  const Vec2 whole = Window::WholeSize();
  return Matrix{width / whole.x, 0, 0, -height / whole.y, 0, float(height)} * Window::FromScene();
}

// The input method shows its suggestions beside the typed text.
void PlaceInputMethod() {
  const Matrix points = ToPoints();
  const Box place =
      Box::Around(points * Vec2{typedText.x, typedText.y}, points * Vec2{typedText.Right(), typedText.Top()});
  const SDL_Rect rect{int(place.x), int(place.y), int(place.width), int(place.height)};
  SDL_SetTextInputRect(&rect);
}

std::optional<WindowEvent> TranslateWindowEvent(int kind) {
  switch (kind) {
    case SDL_WINDOWEVENT_EXPOSED:
      wholeFrames = std::max(wholeFrames, 1);
      ScreenChanged();
      return {};
    case SDL_WINDOWEVENT_SIZE_CHANGED:
      return WindowEvent{WindowEvent::Resized};
    case SDL_WINDOWEVENT_FOCUS_GAINED:
      return WindowEvent{WindowEvent::FocusGained};
    case SDL_WINDOWEVENT_FOCUS_LOST:
      return WindowEvent{WindowEvent::FocusLost};
    case SDL_WINDOWEVENT_MINIMIZED:
      return WindowEvent{WindowEvent::Minimized};
    case SDL_WINDOWEVENT_RESTORED:
      return WindowEvent{WindowEvent::Restored};
    default:
      return {};
  }
}

std::optional<WindowEvent> PointerEvent(WindowEvent::Kind kind, Vec2 at) {
  const Vec2 point = ToPoints().Inverse() * at;
  const bool isBeside = !Box{{}, {}, Window::Size().x, Window::Size().y}.Contains(point);
  if (kind == WindowEvent::PointerDown && isBeside) return {};
  return WindowEvent{.kind = kind, .point = point};
}

// True if the next touch in the queue is by the same finger.
bool ComesDownAgain(SDL_FingerID finger) {
  SDL_Event next;
  return SDL_PeepEvents(&next, 1, SDL_PEEKEVENT, SDL_FINGERDOWN, SDL_FINGERDOWN) > 0 &&
         next.tfinger.fingerId == finger;
}

std::optional<WindowEvent> FingerEvent(const SDL_TouchFingerEvent& e) {
  int width = 1, height = 1;
  SDL_GetWindowSize(window, &width, &height);
  const Vec2 at{e.x * width, e.y * height};
  if (e.type == SDL_FINGERUP) {
    if (!pointerFinger.Release(e.fingerId, e.timestamp, ComesDownAgain(e.fingerId))) return {};
    return PointerEvent(WindowEvent::PointerUp, at);
  }
  if (e.type == SDL_FINGERMOTION) {
    if (!pointerFinger.Move(e.fingerId, at, e.timestamp)) return {};
    return PointerEvent(WindowEvent::PointerMove, at);
  }
  const std::optional<WindowEvent> press = PointerEvent(WindowEvent::PointerDown, at);
  if (!press || !pointerFinger.Press(e.fingerId, at, e.timestamp)) return {};
  return press;
}

std::optional<WindowEvent> Translate(const SDL_Event& e) {
  switch (e.type) {
    case SDL_QUIT:
      return WindowEvent{WindowEvent::Quit};
    case SDL_WINDOWEVENT:
      return TranslateWindowEvent(e.window.event);
    case SDL_MOUSEMOTION:
      return PointerEvent(WindowEvent::PointerMove, {float(e.motion.x), float(e.motion.y)});
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      if (e.button.button != SDL_BUTTON_LEFT) return {};
      return PointerEvent(e.type == SDL_MOUSEBUTTONDOWN ? WindowEvent::PointerDown : WindowEvent::PointerUp,
                          {float(e.button.x), float(e.button.y)});
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
      return FingerEvent(e.tfinger);
    case SDL_MOUSEWHEEL:
      return WindowEvent{.kind = WindowEvent::Wheel, .point = {e.wheel.preciseX, e.wheel.preciseY}};
    case SDL_KEYDOWN:
    case SDL_KEYUP: {
      WindowEvent event{e.type == SDL_KEYDOWN ? WindowEvent::KeyDown : WindowEvent::KeyUp};
      event.text = SDL_GetKeyName(e.key.keysym.sym);
      event.repeated = e.key.repeat;
      event.shift = e.key.keysym.mod & KMOD_SHIFT;
      event.control = e.key.keysym.mod & KMOD_CTRL;
      return event;
    }
    case SDL_TEXTINPUT: {
      WindowEvent event{WindowEvent::TextTyped};
      event.text = e.text.text;
      return event;
    }
    case SDL_TEXTEDITING:
    case SDL_TEXTEDITING_EXT: {
      WindowEvent event{WindowEvent::TextComposed};
      bool longText = e.type == SDL_TEXTEDITING_EXT;
      event.text = longText ? e.editExt.text : e.edit.text;
      event.cursor = longText ? e.editExt.start : e.edit.start;
      if (longText) SDL_free(e.editExt.text);
      return event;
    }
    default:
      return {};
  }
}

// Shrinks a window that is too large for the display. Returns true if it is to be maximised, as a window of
// the default size is. One of another size keeps its shape, because the shape decides between the layouts for
// phones and tablets.
bool FitDisplay(int& width, int& height) {
  // Space for the title bar, whose real height is known only once the window is open.
  constexpr int Frame = 48;
  SDL_Rect usable;
  if (SDL_GetDisplayUsableBounds(0, &usable)) return false;
  const float scale = std::min(float(usable.w) / width, float(usable.h - Frame) / height);
  if (scale >= 1) return false;
  const bool isUsual = width == DesignWidth && height == DesignHeight;
  width = int(width * scale * 0.9f);
  height = int(height * scale * 0.9f);
  return isUsual;
}

void OpenScreen(int width, int height) {
  screen = Picture::ToPaintOn(width, height);
  Window::PaintOn(nullptr, Color{0, 0, 0, 1});
  // Frees the former picture in memory at once. Usually the next frame does that, but a program may change
  // the size again and again without drawing a frame.
  Card::FreeDropped();
}

}  // namespace

namespace Card {
SDL_Renderer* Renderer() { return renderer; }
int Generation() { return generation; }
bool PaintsOnPicture() { return renderer && SDL_GetRenderTarget(renderer); }
int LargestTexture() {
  static const int largest = [] {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    return info.max_texture_width ? info.max_texture_width : 4096;
  }();
  return renderer ? largest : 1 << 20;
}
SDL_Texture* Create(int access, int width, int height) {
  SDL_Texture* made = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, access, width, height);
  if (made) SDL_SetTextureScaleMode(made, SDL_ScaleModeLinear);
  else LogOnce(LogKind::Error, fmt::format("No texture of {} × {}: {}", width, height, SDL_GetError()));
  return made;
}
void Drop(SDL_Texture* texture, Area slot, int owner) {
  std::lock_guard lock(droppedGuard);
  dropped.push_back({texture, slot, owner});
}
void FreeDropped() {
  std::lock_guard lock(droppedGuard);
  for (Dropped& one : dropped) {
    if (one.generation != generation) continue;
    if (one.slot.IsEmpty()) SDL_DestroyTexture(one.texture);
    else Pages::GiveBack(one.texture, one.slot);
  }
  dropped.clear();
}
}  // namespace Card

Result<void> Window::Open(const WindowSettings& settings) {
  sceneSize = {};
  if (renderer) {
    SDL_SetWindowTitle(window, settings.title.c_str());
    Resize(settings.width, settings.height);
    return {};
  }
  bool hasDisplay =
      std::getenv("DISPLAY") || std::getenv("WAYLAND_DISPLAY") || std::getenv("SDL_VIDEODRIVER");
  bool visible = settings.visible && hasDisplay;
  if (settings.visible && !hasDisplay)
    std::fputs("There is no display, so nobody can see the window. Ctrl+C ends the program.\n", stderr);
  // On a Wayland desktop, X11 windows are blurred or tiny if the display is scaled. The environment variable
  // SDL_VIDEODRIVER has priority over this hint.
  if (visible) SDL_SetHint(SDL_HINT_VIDEODRIVER, std::getenv("WAYLAND_DISPLAY") ? "wayland,x11" : "x11");
  else SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
  SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
  // SDL would make mouse events only of the first finger.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");
  if (SDL_InitSubSystem(SDL_INIT_VIDEO)) {
    if (!visible || std::getenv("SDL_VIDEODRIVER")) return Failure("video");
    return Error{
        "",
        "No window can be opened on this display. Run this in a terminal on the desktop, as the user "
        "who is logged in there."};
  }

  int width = visible ? settings.width : 16, height = visible ? settings.height : 16;
  Uint32 flags = SDL_WINDOW_HIDDEN;
  if (visible) flags = SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_RESIZABLE;
  const bool isMaximised = visible && FitDisplay(width, height);
  const bool isWayland = SDL_GetCurrentVideoDriver() == std::string_view("wayland");
  window = SDL_CreateWindow(settings.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width,
                            height, flags);
  if (!window) return Failure("window");
  // On Wayland, waiting for the screen could last for ever after the desktop has ended.
  renderer = CreateRenderer(visible && !isWayland);
  if (!renderer) return Failure("OpenGL");
  // In a smaller window, nobody could hit a button. SDL forgets this limit when it creates a renderer.
  if (visible) SDL_SetWindowMinimumSize(window, 480, 360);
  if (isMaximised) {
    // On Wayland, a window that is maximised before its first picture gets the wrong size or is closed.
    SDL_RenderPresent(renderer);
    SDL_MaximizeWindow(window);
  }
  ++generation;
  focused = true;
  wholeFrames = 1;
  lastInput = std::chrono::steady_clock::now();
  keepsPixels = !visible || (DrawsBySoftware() && PictureOutlastsPresent());
  if (!visible) {
    OpenScreen(settings.width, settings.height);
    finishDrawing = GlFunction<void()>("glFinish");
  }
  StopTyping();  // ends the text input that SDL starts by itself on a desktop
  ScreenChanged();
  return {};
}

void Window::Close() {
  Card::FreeDropped();
  screen = nullptr;
  if (renderer) SDL_DestroyRenderer(renderer);
  Pages::Forget();
  if (window) SDL_DestroyWindow(window);
  if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_QuitSubSystem(SDL_INIT_VIDEO);
  renderer = nullptr;
  sceneSize = {};
  finishDrawing = nullptr;
  window = nullptr;
  ++generation;
}

bool Window::IsOpen() { return renderer; }

Vec2 Window::WholeSize() {
  if (screen) return screen->size();
  int width = DesignWidth, height = DesignHeight;
  if (renderer) SDL_GetRendererOutputSize(renderer, &width, &height);
  return {float(std::max(width, 1)), float(std::max(height, 1))};
}

Vec2 Window::Size() { return sceneSize == Vec2{} ? WholeSize() : sceneSize; }

Vec2 Window::NextSize() {
  const Vec2 whole = WholeSize();
  // The height is rounded up, because it must not be 0 in a tiny window.
  return {std::floor(std::min(whole.x, whole.y * 7 / 3)), std::ceil(std::min(whole.y, whole.x * 3 / 4))};
}
void Window::BeginScene() { sceneSize = NextSize(); }

// Centres the scene in the window, as large as possible.
Matrix Window::FromScene() {
  const Vec2 whole = WholeSize(), size = Size();
  const float scale = std::min(whole.x / size.x, whole.y / size.y);
  const Vec2 rest = whole - size * scale;
  return {scale, 0, 0, scale, std::floor(rest.x / 2), std::floor(rest.y / 2)};
}

void Window::Resize(int width, int height) {
  if (!screen) {
    if (window) SDL_SetWindowSize(window, width, height);
  } else if (screen->size() != Vec2{float(width), float(height)}) {
    OpenScreen(width, height);
    AddEvent({WindowEvent::Resized});
  }
}

bool Window::NextEvent(WindowEvent& event) {
  std::optional<WindowEvent> next;
  if (!added.empty()) {
    next = std::move(added.front());
    added.pop_front();
  }
  for (SDL_Event e; !next && renderer && SDL_PollEvent(&e);) next = Translate(e);
  if (!next) return false;
  event = std::move(*next);
  if (event.kind == WindowEvent::FocusGained) focused = true;
  if (event.kind == WindowEvent::FocusLost) {
    focused = false;
    pointerFinger = {};
  }
  if (event.kind == WindowEvent::Resized) {
    // After a change of the window's size, several frames are painted completely, because the driver may
    // resize its buffers a little later.
    wholeFrames = screen ? 1 : 3;
    ScreenChanged();
    if (SDL_IsTextInputActive()) PlaceInputMethod();
  }
  if (event.kind == WindowEvent::PointerDown) pointerDown = true;
  if (event.kind == WindowEvent::PointerUp || !focused) pointerDown = false;
  lastInput = std::chrono::steady_clock::now();
  return true;
}

double Window::SecondsWithoutInput() {
  return pointerDown ? 0
                     : std::chrono::duration<double>(std::chrono::steady_clock::now() - lastInput).count();
}

void Window::WaitForInput(double most) {
  if (window && !screen) SDL_WaitEventTimeout(nullptr, int(most * 1000));
  else std::this_thread::sleep_for(std::chrono::duration<double>(most));
}

void Window::AddEvent(WindowEvent event) { added.push_back(std::move(event)); }

void Window::StartTyping(Box place) {
  if (!window) return;
  typedText = place;
  PlaceInputMethod();
  SDL_StartTextInput();
}

void Window::StopTyping() {
  if (window) SDL_StopTextInput();
}

std::string Window::Clipboard() {
  char* text = window ? SDL_GetClipboardText() : nullptr;
  std::string copy = text ? text : "";
  SDL_free(text);
  return copy;
}

void Window::SetClipboard(const std::string& text) {
  if (window) SDL_SetClipboardText(text.c_str());
}

void Window::PaintOn(Picture* target, std::optional<Color> clear) {
  if (!renderer) return;
  const bool isUnseen = !target && !fillsPixels;
  if (!target) target = screen.get();
  SDL_SetRenderTarget(renderer, target ? target->texture()->AsTarget() : nullptr);
  const SDL_Rect onePixel{0, 0, 1, 1};
  SDL_RenderSetClipRect(renderer, isUnseen ? &onePixel : nullptr);
  if (!clear || isUnseen) return;
  Pixel p = Pixel::From(*clear);
  SDL_SetRenderDrawColor(renderer, p.r, p.g, p.b, p.a);
  SDL_RenderClear(renderer);
}

std::shared_ptr<Picture> Window::ReadBack() {
  const Vec2 size = WholeSize();
  std::vector<Pixel> pixels;
  if (screen) {
    pixels = screen->Read();
  } else {
    pixels.resize(size_t(size.x) * size_t(size.y));
    std::vector<Pixel> rows(pixels.size());  // the pixels row by row from the top, as SDL returns them
    if (renderer) {
      SDL_SetRenderTarget(renderer, nullptr);
      SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_RGBA32, rows.data(), int(size.x) * 4);
    }
    for (int y = 0, width = size.x, height = size.y; y < height; ++y)
      std::copy_n(&rows[size_t(height - 1 - y) * width], width, &pixels[size_t(y) * width]);
  }
  for (Pixel& pixel : pixels) pixel.a = 255;
  const Matrix place = FromScene();
  const Vec2 scene = Size();
  const Area part{int(place.tx), int(place.ty), int(scene.x * place.a + 0.5f), int(scene.y * place.d + 0.5f)};
  auto picture = Picture::FromPixels(size.x, size.y, std::move(pixels))->Part(part);
  return picture->size() == scene ? picture : picture->Scaled(scene.x, scene.y);
}

void Window::SetFillsPixels(bool on) { fillsPixels = on; }

void Window::Present() {
  if (!renderer) return;
  SDL_SetRenderTarget(renderer, nullptr);
  SDL_RenderPresent(renderer);
  if (finishDrawing) finishDrawing();
  if (wholeFrames > 0) --wholeFrames;
  Card::FreeDropped();
}

bool Window::KeepsPixels() { return fillsPixels && keepsPixels; }
bool Window::HasLostPixels() { return wholeFrames > 0; }

}  // namespace sprout
