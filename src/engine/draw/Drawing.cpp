#include "engine/draw/Drawing.h"

#include <chrono>

#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Damage.h"
#include "engine/draw/Presenting.h"
#include "engine/draw/Texture.h"

namespace sprout {
namespace {

DrawingStatistics statistics;
Damage damage;

// Measures the processor time of a code block that passes drawing commands to the graphics card.
struct OnCard {
  ~OnCard() { statistics.cardSeconds += Clock::CpuSeconds() - start; }
  double start = Clock::CpuSeconds();
};

// The sort key of the drawing order; earlier fields matter more.
struct Rank {
  int layer = 0, order = 0;
  // The nearness to the viewer: the object's z coordinate with the opposite sign.
  float nearness = 0;
  int place = 0;  // the object's position in the tree
  auto operator<=>(const Rank&) const = default;
};

struct Entry {
  Visual* visual;
  Canvas* canvas;  // the outermost canvas around the component; null if there is none
  // `group` sorts the whole canvas among the rest of the scene, `own` the component within its canvas.
  Rank group, own;
  float alpha;
  int mask;  // the index of the innermost mask around the component; -1 for none
};
struct MaskEntry {
  Mask* mask;
  int outer;
};

struct Collection {
  uint64_t version = 0;
  std::vector<Entry> entries;
  std::vector<MaskEntry> masks;
  int place = 0;
};
Collection all;
std::vector<Drawn> order;
uint64_t orderVersion = 0, paintedVersion = 0;

enum class Part { Other, Visual, Mask, Canvas };
// Finds out whether a component can be drawn, is a mask, or is a canvas. The result is cached for each type.
Part PartOf(Component& component) {
  static auto& known = *new std::unordered_map<const void*, Part>;
  auto [found, added] = known.try_emplace(&typeid(component), Part::Other);
  if (added) {
    if (dynamic_cast<Visual*>(&component)) found->second = Part::Visual;
    if (dynamic_cast<Mask*>(&component)) found->second = Part::Mask;
    if (dynamic_cast<Canvas*>(&component)) found->second = Part::Canvas;
  }
  return found->second;
}

struct Surroundings {
  Canvas* canvas = nullptr;
  Rank group;
  float alpha = 1, z = 0, canvasZ = 0;
  int mask = -1;
};

void Collect(Object& object, Surroundings around) {
  if (!object.IsActive()) return;
  int place = all.place++;
  around.alpha *= object.groupAlpha;
  if (around.alpha <= 0) return;
  around.z += object.LocalPosition().z;
  for (auto& component : object.Components()) {
    if (!component->IsEnabled() || !component->IsAlive()) continue;
    Part part = PartOf(*component);
    if (part == Part::Mask) {
      all.masks.push_back({static_cast<Mask*>(component.get()), around.mask});
      around.mask = all.masks.size() - 1;
    } else if (part == Part::Canvas) {
      auto& canvas = static_cast<Canvas&>(*component);
      if (around.canvas && !canvas.ownOrder) continue;
      if (!around.canvas) around.canvas = &canvas;
      around.group = {canvas.sortingLayer, canvas.order, -around.z, place};
      around.canvasZ = around.z;
    }
  }
  for (auto& component : object.Components()) {
    if (!component->IsEnabled() || !component->IsAlive() || PartOf(*component) != Part::Visual) continue;
    auto& visual = static_cast<Visual&>(*component);
    Rank own{visual.sortingLayer, visual.order, around.canvasZ - around.z, place};
    if (around.canvas && object.HasRect()) own.nearness = 0;
    all.entries.push_back(
        {&visual, around.canvas, around.canvas ? around.group : own, own, around.alpha, around.mask});
  }
  for (Object* child : object.Children()) Collect(*child, around);
}

const Collection& Everything() {
  if (all.version == ScreenVersion()) return all;
  all.entries.clear();
  all.masks.clear();
  all.place = 0;
  for (Scene* scene : World::Scenes())
    for (Object* root : scene->roots) Collect(*root, {});
  std::stable_sort(all.entries.begin(), all.entries.end(), [](const Entry& a, const Entry& b) {
    auto groups = a.group <=> b.group;
    return groups != 0 ? groups < 0 : (a.own <=> b.own) < 0;
  });
  // The counter of screen changes is read after sorting, because reading positions may have updated the
  // layout, which counts as a change.
  all.version = ScreenVersion();
  return all;
}

// True if the camera shows the component: the object is on one of the camera's layers, and its canvas, if
// any, belongs to the camera. A null camera stands for the canvases that cover the whole screen.
bool Shows(Camera* camera, const Entry& entry) {
  bool onScreen = entry.canvas && entry.canvas->kind == CanvasKind::Screen;
  if (!camera || onScreen) return !camera && onScreen;
  if (!camera->Shows(entry.visual->object->Layer())) return false;
  return !entry.canvas || entry.canvas->kind == CanvasKind::World || entry.canvas->GetCamera() == camera;
}

std::vector<Camera*> RunningCameras(bool withTarget) {
  std::vector<Camera*> cameras;
  for (Camera* camera : Camera::All())
    if (camera->IsAlive() && camera->IsRunning() && bool(camera->target) == withTarget)
      cameras.push_back(camera);
  std::stable_sort(cameras.begin(), cameras.end(), [](Camera* a, Camera* b) { return a->depth < b->depth; });
  return cameras;
}

// Fills the strips beside the scene if the window is wider or higher than the scene.
void PaintStrips(Painter& painter) {
  constexpr Color Calm{0.13f, 0.2f, 0.27f, 1};
  painter.matrix = {};
  painter.tint = {};
  painter.blend = Blend::Normal;
  painter.UseClip(-1);
  const Box all = painter.View();
  const Vec2 scene = Window::Size();
  for (Box strip : {Box{all.x, all.y, -all.x, all.height}, Box{all.x, all.y, all.width, -all.y},
                    Box{scene.x, all.y, all.Right() - scene.x, all.height},
                    Box{all.x, scene.y, all.width, all.Top() - scene.y}})
    painter.Image(Picture::White(), strip, Calm);
}

void Paint(Camera* camera, bool clear, bool complete) {
  static Painter& painter = *new Painter;
  static std::vector<int> clips;  // the number of the clip polygon that the painter has made for each mask
  static std::vector<Vec2> outline;
  Picture* target = camera ? camera->target.get().get() : nullptr;
  // Painting on a render target waits for pictures that are still loading, because the target is painted only
  // once.
  Texture::waits = complete || target;
  std::optional<Color> background;
  if (clear) background = camera ? camera->background.get() : Color{0, 0, 0, 1};
  if (Damage::recording && background) damage.Clear(*std::exchange(background, {}));
  {
    OnCard measured;
    Window::PaintOn(target, background);
  }
  const Matrix toScene = camera ? camera->WorldToScreen() : Matrix{};
  if (target) painter.Begin(toScene, target->size());
  else painter.Begin(Window::FromScene() * toScene, Window::WholeSize());

  const Collection& everything = Everything();
  clips.clear();
  for (const MaskEntry& entry : everything.masks) {
    outline.clear();
    entry.mask->Outline(outline);
    painter.UseClip(entry.outer < 0 ? -1 : clips[entry.outer]);
    painter.matrix = entry.mask->object->World();
    painter.PushClip(outline);
    clips.push_back(painter.Clip());
  }
  Box view = camera ? camera->View() : Box{{}, {}, Window::Size().x, Window::Size().y};
  for (const Entry& entry : everything.entries) {
    if (!Shows(camera, entry)) continue;
    Visual& visual = *entry.visual;
    try {
      Box own = visual.Bounds();
      if (own.width > 0 && own.height > 0 && !visual.WorldBounds().Overlaps(view)) continue;
      painter.matrix = visual.object->World();
      painter.tint = visual.color->WithAlpha(visual.color->a * entry.alpha);
      painter.blend = Blend::Normal;
      painter.UseClip(entry.mask < 0 ? -1 : clips[entry.mask]);
      visual.Draw(painter);
      ++statistics.visuals;
    } catch (...) {
      LogException(visual.object->Path());
    }
  }
  if (!camera) PaintStrips(painter);
  Texture::waits = true;
  {
    OnCard measured;
    painter.Flush();
  }
  statistics.calls += painter.LastCalls();
}

// Paints the views of all cameras. With `complete`, it waits for all pictures and repaints every pixel.
void PaintAll(bool complete) {
  auto start = std::chrono::steady_clock::now();
  statistics = {};
  Texture::missed = 0;
  for (Camera* camera : RunningCameras(true)) Paint(camera, camera->clears, complete);
  const bool onlyChanges = !complete && Window::KeepsPixels();
  if (Window::HasLostPixels() || !onlyChanges) damage.Forget();
  if (onlyChanges) damage.Begin(Window::WholeSize());
  bool first = true;
  for (Camera* camera : RunningCameras(false))
    Paint(camera, std::exchange(first, false) || camera->clears, complete);
  Paint(nullptr, first, complete);
  if (onlyChanges) {
    OnCard measured;
    statistics.pixels = damage.Repair();
  }
  statistics.milliseconds =
      std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

// False while the pictures of a new scene are loading, but for 0.4 seconds at most. The old scene stays on
// the screen until then.
bool MayAppear() {
  constexpr double Longest = 0.4;
  static int appeared = 0, waiting = 0;
  static double since = 0;
  int scene = World::Active()->serial;
  if (std::exchange(waiting, scene) != scene) since = Time::RealNow();
  if (scene != appeared && Texture::missed && Time::RealNow() < since + Longest) return false;
  appeared = scene;
  return true;
}

FrameWork drawing(Phase::Draw, 0, PaintFrame);

}  // namespace

std::span<const Drawn> DrawingOrder() {
  if (orderVersion == ScreenVersion()) return order;
  order.clear();
  auto cameras = RunningCameras(false);
  cameras.push_back(nullptr);
  for (Camera* camera : cameras)
    for (const Entry& entry : Everything().entries)
      if (Shows(camera, entry)) order.push_back({entry.visual, camera});
  orderVersion = ScreenVersion();
  return order;
}

bool IsInsideMasks(const Object& object, Vec2 worldPoint) {
  for (const Object* at = &object; at; at = at->Parent())
    for (Mask* mask : at->GetAll<Mask>())
      if (mask->IsEnabled() && !mask->Contains(worldPoint)) return false;
  return true;
}

void Camera::Render() {
  if (target) Paint(this, clears, true);
}

std::shared_ptr<Picture> CaptureScreen() {
  Window::SetFillsPixels(true);
  PaintAll(true);
  auto picture = Window::ReadBack();
  Window::Present();
  return picture;
}

void PaintFrame() {
  if (Time::Frame() % paintEvery) return;
  if (!Window::IsOpen() || (paintedVersion == ScreenVersion() && !Window::HasLostPixels())) return;
  Window::SetFillsPixels(paintEvery == 1);
  PaintAll(false);
  if (!MayAppear()) return;
  statistics.shown = true;
  OnCard measured;
  Window::Present();
  // The counter of screen changes is read after painting, because painting itself may change the screen, for
  // example by drawing new glyphs.
  paintedVersion = ScreenVersion();
}

DrawingStatistics LastDrawing() { return statistics; }

}  // namespace sprout
