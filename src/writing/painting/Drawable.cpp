/*
 * Paints ink over a sprite where the pointer moves and counts how many of the listed pixels are
 * covered. Awake puts an ink surface in place of the sprite's picture, and Start then reads the
 * pixels that count. Update sends points to current_brush; they pass through ColourBetween, which
 * gives the same rows to the surface and to CountRows. When a stroke ends, Update hands the
 * painting over for saving and lets ExecuteAsync decide whether to call NextStep.
 */
#include "writing/painting/Drawable.h"

#include "engine/draw/SpriteView.h"
#include "engine/files/Bundles.h"
#include "engine/files/Files.h"
#include "engine/physics/HitShapes.h"
#include "engine/ui/Pointer.h"
#include "writing/painting/DrawerManager.h"
#include "writing/painting/PaintingCache.h"
#include "writing/tracing/DrawPath.h"

namespace sprout {

DESCRIBE(Drawable, Field(Pen_Width), Field(Reset_Canvas_On_Play), Method(PenBrush), Method(BrushTemplate),
         Method(SetPenBrush), Method(WorldToPixelCoordinates), Method(ColourPixels), Method(ExecuteAsync),
         Method(ResetCanvas), Method(Coloured));

namespace {
// Pixel coordinates beyond this limit are ignored; no canvas is that large.
constexpr int Far = 10'000;

bool IsOnTouchArea(Vec2 world) {
  FlatShape* hit = Shapes::At(world, {.layers = 1u << PaintingLayer::TouchArea});
  return hit && hit->object->Name() == "TouchArea" && !Pointer::IsOverUi();
}
}  // namespace

PenColour PenColour::From(Color color) {
  // Adds a little, so that rounding errors don't turn a channel of n / 255 into n - 1.
  auto bits = [](float channel) { return uint8_t(std::clamp(channel, 0.f, 1.f) * 255 + 0.001f); };
  return {bits(color.r), bits(color.g), bits(color.b), bits(color.a)};
}

void Drawable::Awake() {
  if (auto* manager = DrawerManager::OfScene()) folder = manager->folder;
  LogInfo("{} encrypt to: {}", object->Name(), EncryptKey::Encrypt(object->Name()));
  SetPenBrush();
  auto* sprite = object->Get<SpriteView>();
  if (sprite) shape = sprite->picture.get().shared();
  if (!shape) return;
  surface = std::make_unique<InkSurface>(shape->width(), shape->height());
  surface->picture()->density = shape->density;
  sprite->picture = surface->picture();
  if (!Reset_Canvas_On_Play) surface->Copy(*shape);
}

Result<PixelDatas> Drawable::ReadPixelFile() const {
  if (!PaintingCache::IsPlainName(folder) || !PaintingCache::IsPlainName(object->Name()))
    return Error{"无法打开", "its name or folder is a path"};
  std::string path = folder + "/Json/" + object->Name() + ".json";
  auto file = TryLoad<TextFile>(path);
  if (!file) return Error{"无法打开", "there is no " + path};
  return PixelDatas::Read(file->text);
}

void Drawable::Start() {
  if (!surface) return;
  NextStep = [manager = Ref(DrawerManager::OfScene())] { manager->ShowNextStep(); };
  auto pixels = ReadPixelFile();
  // If the file can't be read, `start` stays false and Update paints nothing.
  if (!pixels) return LogError("{}: {}", object->Path(), pixels.error().detail);
  // Counts only pixels that a pen can paint. Otherwise the area might never be complete.
  std::vector<Pixel> paintable = shape->Read();
  // One entry for each pixel, row by row: on a canvas 100 wide, x 10 and y 4 give index 410.
  targetPixel.assign(paintable.size(), Target::None);
  for (auto [x, y] : pixels->matrix) {
    if (x < 0 || x >= shape->width() || y < 0 || y >= shape->height()) continue;
    size_t index = size_t(y) * shape->width() + x;
    // The exchange makes a pixel that is listed twice count once, because the second time it is
    // already Open.
    if (paintable[index].a && std::exchange(targetPixel[index], Target::Open) == Target::None) ++max;
  }
  uncoloured = max;
  After(0.03, [this] { start = true; }, this);
}

void Drawable::OnDestroy() { PaintingCache::Clear(); }

// Paints where the finger moves. The stroke ends when the finger is lifted, even outside the picture.
void Drawable::Update() {
  if (!start) return;
  bool isDown = Pointer::IsDown();
  // Paints the place of the press first, so that a tap already over by this frame still leaves a
  // mark.
  if (Pointer::WentDownOnWorld() && IsOnTouchArea(PressPoint())) current_brush(PressPoint());
  if ((isDown || previous_drag_position) && IsOnTouchArea(Pointer::World())) current_brush(Pointer::World());
  // EndStroke has a side effect and must run only after isDown is found false, or each frame would
  // cut the stroke.
  if (isDown || !EndStroke()) return;
  PaintingCache::Write(PaintingCache::PathOf(folder, EncryptKey::Encrypt(object->Name()) + ".png"),
                       *surface->picture());
  ExecuteAsync();
}

bool Drawable::EndStroke() {
  // Clears the position while testing it, so a second call returns false.
  if (!std::exchange(previous_drag_position, std::nullopt)) return false;
  surface->EndStroke();
  return true;
}

void Drawable::SetPenBrush() {
  current_brush = [this](Vec2 world) { PenBrush(world); };
}

void Drawable::PenBrush(Vec2 world_point) {
  if (!surface) return;
  if (object->Layer() == PaintingLayer::Hidden)
    object->SetLayer(0);  // a quick child paints before the canvas was made visible, so it is shown now
  Vec2 pixel = WorldToPixelCoordinates(world_point);
  ColourBetween(previous_drag_position.value_or(pixel), pixel, Pen_Width, Pen_Colour);
  previous_drag_position = pixel;
}

// Converts a position in the world to a pixel of the canvas. By mistake, the object's own scale is applied
// twice. So scenes leave it at 1 and scale the object's parent.
Vec2 Drawable::WorldToPixelCoordinates(Vec2 world_position) const {
  if (!shape) return {};
  // With a picture 200 pixels wide, drawn 4 units wide at scale 1, this is 50. A local x of 1 then
  // lands on 100 + 50 = 150, since the object's origin is the middle of the canvas.
  float pixelsPerUnit = shape->size().x / object->Get<SpriteView>()->DrawnSize().x * object->LocalScale().x;
  Vec2 pixel = shape->size() / 2 + object->ToLocal(world_position) * pixelsPerUnit;
  return {std::nearbyint(pixel.x), std::nearbyint(pixel.y)};
}

void Drawable::MarkPixelsToColour(Vec2 center_pixel, int pen_thickness, PenColour color_of_pen) {
  ColourBetween(center_pixel, center_pixel, pen_thickness, color_of_pen);
}

// Returns the area that a square pen covers on its way between two pixels: one span for each row, clipped to
// the canvas.
std::vector<Area> Drawable::SweptRows(Vec2 from, Vec2 to, int reach) const {
  // Written as a negation so that NaN, for which each comparison is false, is refused too.
  if (!(from.Length() < Far && to.Length() < Far)) return {};
  reach = std::clamp(reach, 0, Far);
  std::vector<Area> rows(surface->height());
  // Centres lie at most one pixel apart, so the squares leave no gaps. Two equal points give 0
  // steps: the loop runs once and takes `to` without dividing by 0.
  int steps = int(std::ceil(Distance(from, to)));
  for (int step = 0; step <= steps; ++step) {
    Vec2 center = step == steps ? to : Lerp(from, to, float(step) / float(steps));
    // `right` is exclusive while `top` is inclusive: centre 5 with reach 2 covers 3 to 7, so left
    // is 3 and right is 8.
    int left = std::max(int(center.x) - reach, 0),
        right = std::min(int(center.x) + reach + 1, surface->width());
    int top = std::min(int(center.y) + reach, surface->height() - 1);
    if (left >= right) continue;
    for (int y = std::max(int(center.y) - reach, 0); y <= top; ++y) {
      Area& row = rows[y];
      // Widens the row's span to include the new one: 3 to 8 joined with 6 to 11 becomes x 3,
      // width 8. A width of 0 marks a row not reached yet.
      int first = row.width ? std::min(row.x, left) : left;
      row = {first, y, std::max(row.x + row.width, right) - first, 1};
    }
  }
  std::erase_if(rows, [](const Area& row) { return row.IsEmpty(); });
  return rows;
}

void Drawable::ColourBetween(Vec2 start_point, Vec2 end_point, int width, PenColour color) {
  if (!surface) return;
  if (std::exchange(strokeColour, color) != color) surface->EndStroke();
  std::vector<Area> rows = SweptRows(start_point, end_point, width);
  surface->Cover(color.IsEraser() ? Pen{.kind = Pen::Erases} : Pen{.color = color.ToColor(), .mask = shape},
                 rows);
  CountRows(rows, color.IsEraser());
}

// Changes only pixels in state `from`, so painting over a pixel again doesn't count it twice. The
// rows must be clipped to the canvas, because they index targetPixel directly.
void Drawable::CountRows(std::span<const Area> rows, bool erases) {
  if (targetPixel.empty()) return;
  const Target from = erases ? Target::Coloured : Target::Open, to = erases ? Target::Open : Target::Coloured;
  for (const Area& row : rows)
    for (Target& target :
         std::span(targetPixel).subspan(size_t(row.y) * surface->width() + row.x, row.width)) {
      if (target != from) continue;
      target = to;
      uncoloured += erases ? 1 : -1;
    }
}

void Drawable::ColourPixels(Vec2 center_pixel, int pen_thickness, Color color_of_pen) {
  if (!surface) return;
  // Ends the stroke before and after, so that this ink, drawn without the mask, isn't joined to
  // the child's stroke.
  surface->EndStroke();
  surface->Cover({.color = color_of_pen}, SweptRows(center_pixel, center_pixel, pen_thickness));
  surface->EndStroke();
}

void Drawable::ExecuteAsync() {
  // With max 101, 50 open pixels are few enough, since 100 <= 101; 51 are too many. A max of 0
  // never counts as complete.
  if (max > 0 && 2 * uncoloured <= max) NextStep();
}

void Drawable::ResetCanvas() {
  if (!surface) return;
  surface->Clear();
  std::ranges::replace(targetPixel, Target::Coloured, Target::Open);
  uncoloured = max;
}

// The result describes the time before the call, so it is false even when the picture is written
// here.
bool Drawable::ExistOriginalFlie(const std::string& name) {
  std::string path = PaintingCache::PathOf(folder, name);
  if (FileExists(path)) return true;
  if (surface) PaintingCache::Write(path, *surface->picture());
  LogInfo("write file name: {}", path);
  return false;
}

}  // namespace sprout
