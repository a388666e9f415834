/*
 * Paints pen strokes into a picture, using three pixel buffers of equal size: the shown picture,
 * its state before the current stroke, and the stroke alone. Line, Dot and Cover add to the stroke
 * at full opacity; Show then mixes the affected area anew from the other two, so the pen's alpha
 * limits the whole stroke and doesn't add up where its parts overlap. EndStroke makes the result
 * the base for the next stroke. Replace and the methods that use it change the whole surface and
 * end a stroke in progress.
 */
#include "engine/draw/InkSurface.h"

#include "engine/core/ScreenVersion.h"
#include "engine/draw/Texture.h"

namespace sprout {
namespace {

// The greatest coordinate of a painted point, in pixels. No painting surface is larger.
constexpr float LargestCoordinate = 10'000;

// Multiplies two values from 0 to 255 as fractions of 255, rounded and without a division: 100 and
// 128 give 12928, then (12928 + 50) >> 8 = 50.
uint8_t Times(unsigned a, unsigned b) {
  unsigned product = a * b + 128;
  return (product + (product >> 8)) >> 8;
}
Pixel Times(Pixel p, unsigned k) { return {Times(p.r, k), Times(p.g, k), Times(p.b, k), Times(p.a, k)}; }
Pixel Times(Pixel p, Pixel k) { return {Times(p.r, k.r), Times(p.g, k.g), Times(p.b, k.b), Times(p.a, k.a)}; }
// For premultiplied colours. No channel of `top` may exceed its alpha, or the sums could pass 255
// and wrap around.
Pixel Over(Pixel top, Pixel below) {
  Pixel rest = Times(below, 255 - top.a);
  return {uint8_t(top.r + rest.r), uint8_t(top.g + rest.g), uint8_t(top.b + rest.b), uint8_t(top.a + rest.a)};
}

Area Around(Vec2 from, Vec2 to, Vec2 reach) {
  int left = std::floor(std::min(from.x, to.x) - reach.x),
      bottom = std::floor(std::min(from.y, to.y) - reach.y);
  return {left, bottom, int(std::ceil(std::max(from.x, to.x) + reach.x)) - left,
          int(std::ceil(std::max(from.y, to.y) + reach.y)) - bottom};
}

}  // namespace

// Scales the picture only if it, its version or the wanted size has changed since the last call.
// The returned pointer is valid until such a call replaces the pixels.
const Pixel* InkSurface::Stretched::Get(const std::shared_ptr<Picture>& picture, int toWidth, int toHeight) {
  uint64_t present = picture->texture()->Version();
  if (from != picture || version != present || width != toWidth || height != toHeight) {
    bool fits = picture->width() == toWidth && picture->height() == toHeight;
    pixels = fits ? picture->Read() : picture->Scaled(toWidth, toHeight)->Read();
    from = picture;
    version = present;
    width = toWidth;
    height = toHeight;
  }
  return pixels.data();
}

// The initialisers build on one another, so the class must declare `shown`, `before` and `stroke`
// in this order.
InkSurface::InkSurface(int width, int height)
    : shown(Picture::Blank(width, height)), before(shown->Read()), stroke(before.size()) {}

void InkSurface::Line(const Pen& pen, Vec2 from, Vec2 to) {
  // Skips invalid points. The finger's position is infinite on an object that is scaled to nothing.
  if (!std::isfinite(from.x + from.y + to.x + to.y + pen.width)) return;
  for (float* place : {&from.x, &from.y, &to.x, &to.y})
    *place = std::clamp(*place, -LargestCoordinate, LargestCoordinate);
  Show(pen, pen.shape ? Stamps(pen, from, to) : Capsule(pen, from, to));
}
void InkSurface::Dot(const Pen& pen, Vec2 at) { Line(pen, at, at); }

void InkSurface::Cover(const Pen& pen, std::span<const Area> areas) {
  Pixel full = Pixel::From(pen.color.WithAlpha(1));
  for (Area area : areas) {
    area = area.Within({0, 0, width(), height()});
    if (area.IsEmpty()) continue;
    for (int y = area.y; y < area.y + area.height; ++y)
      std::fill_n(&stroke[size_t(y) * width() + area.x], area.width, full);
    Show(pen, area);
  }
}

// Adds a line with round ends to the stroke. Its soft edge doesn't get darker where the stroke overlaps
// itself.
Area InkSurface::Capsule(const Pen& pen, Vec2 from, Vec2 to) {
  float radius = std::max(pen.width / 2, 0.5f), inside = std::max(radius - 0.5f, 0.f),
        outside = radius + 0.5f;
  Area area = Around(from, to, {outside, outside}).Within({0, 0, width(), height()});
  Vec2 along = to - from;
  // For a dot, `along` is zero; the lower bound avoids a division by zero, and the distance is
  // then measured from `from`.
  float scale = 1 / std::max(along.SquaredLength(), 1e-12f);
  Pixel full = Pixel::From(pen.color.WithAlpha(1));
  for (int y = area.y; y < area.y + area.height; ++y) {
    Pixel* row = &stroke[size_t(y) * width()];
    for (int x = area.x; x < area.x + area.width; ++x) {
      Vec2 way = Vec2{x + 0.5f, y + 0.5f} - from;
      float distance = (way - along * std::clamp(sprout::Dot(way, along) * scale, 0.f, 1.f)).SquaredLength();
      if (distance >= outside * outside) continue;
      // The edge fades over one pixel: with a pen width of 4, `inside` is 1.5 and `outside` 2.5,
      // so a pixel centre at distance 2 gets 0.5 * 255, cut to 127.
      unsigned cover = distance <= inside * inside ? 255 : unsigned((outside - std::sqrt(distance)) * 255);
      if (cover >= row[x].a) row[x] = Times(full, cover);
    }
  }
  return area;
}

Area InkSurface::Stamps(const Pen& pen, Vec2 from, Vec2 to) {
  Vec2 size = pen.shape->size() * (std::min(pen.width, LargestCoordinate) / pen.shape->width());
  int across = std::max(int(std::lround(size.x)), 1), up = std::max(int(std::lround(size.y)), 1);
  const Pixel* stamp = shape.Get(pen.shape, across, up);
  Pixel tint = Pixel::From(pen.color.WithAlpha(1));
  float length = Distance(from, to), step = std::max(std::min(across, up) * pen.spacing, 0.25f);
  Area all{0, 0, width(), height()}, area;
  // The first stamp is painted even if the length is 0. The end point gets none of its own: length
  // 10 and step 4 give stamps at 0, 4 and 8.
  for (float gone = 0; gone == 0 || gone < length; gone += step) {
    Vec2 center = length > 0 ? Lerp(from, to, gone / length) : from;
    Area whole{int(std::lround(center.x - across / 2.f)), int(std::lround(center.y - up / 2.f)), across, up};
    Area part = whole.Within(all);
    area = area.Including(part);
    for (int y = part.y; y < part.y + part.height; ++y) {
      const Pixel* source = stamp + (y - whole.y) * across - whole.x;
      Pixel* row = &stroke[size_t(y) * width()];
      for (int x = part.x; x < part.x + part.width; ++x)
        if (source[x].a) row[x] = Over(Times(source[x], tint), row[x]);
    }
  }
  return area;
}

// Combines the current stroke with the surface as it was before the stroke, and shows the result.
void InkSurface::Show(const Pen& pen, Area area) {
  if (area.IsEmpty()) return;
  Pixel* pixels = shown->texture()->Memory();
  const Pixel* hidden = pen.revealed ? revealed.Get(pen.revealed, width(), height()) : nullptr;
  const Pixel* limit = pen.mask ? mask.Get(pen.mask, width(), height()) : nullptr;
  unsigned alpha = std::lround(std::clamp(pen.color.a, 0.f, 1.f) * 255);
  for (int y = area.y; y < area.y + area.height; ++y)
    for (size_t i = size_t(y) * width() + area.x, end = i + area.width; i < end; ++i) {
      if (!stroke[i].a) continue;
      unsigned strength = limit ? Times(alpha, limit[i].a) : alpha;
      // With an alpha of 0.5, `strength` is 128 without a mask, so erasing under a full stroke
      // keeps 127 of 255.
      if (pen.kind == Pen::Erases) pixels[i] = Times(before[i], 255 - Times(stroke[i].a, strength));
      else if (pen.kind == Pen::Paints) pixels[i] = Over(Times(stroke[i], strength), before[i]);
      else if (hidden) pixels[i] = Over(Times(hidden[i], Times(stroke[i].a, strength)), before[i]);
    }
  touched = touched.Including(area);
  shown->texture()->Touch(area);
  ScreenChanged();
}

// `touched` spans the areas given to Show since the last call, so the buffers need updating only
// there. If the stroke weren't emptied, the next one would paint its pixels a second time.
void InkSurface::EndStroke() {
  if (touched.IsEmpty()) return;
  const Pixel* pixels = shown->texture()->Memory();
  for (int y = touched.y; y < touched.y + touched.height; ++y) {
    size_t from = size_t(y) * width() + touched.x;
    std::copy_n(pixels + from, touched.width, &before[from]);
    std::fill_n(&stroke[from], touched.width, Pixel());
  }
  touched = {};
}

// Needs width * height pixels. Marking everything as touched lets EndStroke copy the new pixels to
// `before` and empty an unfinished stroke.
void InkSurface::Replace(std::span<const Pixel> pixels) {
  shown->Write({0, 0, width(), height()}, pixels);
  touched = {0, 0, width(), height()};
  EndStroke();
}

void InkSurface::Clear(Color color) { Replace(std::vector<Pixel>(before.size(), Pixel::From(color))); }

void InkSurface::Copy(const Picture& picture) {
  bool fits = picture.size() == shown->size();
  Replace(fits ? picture.Read() : picture.Scaled(width(), height())->Read());
}

// Mixes with the shown pixels and not with `before`, so an unfinished stroke stays visible and
// becomes permanent.
void InkSurface::Add(const Picture& picture, float alpha) {
  std::vector<Pixel> top =
      picture.size() == shown->size() ? picture.Read() : picture.Scaled(width(), height())->Read();
  unsigned strength = std::lround(std::clamp(alpha, 0.f, 1.f) * 255);
  const Pixel* pixels = shown->texture()->Memory();
  for (size_t i = 0; i < top.size(); ++i) top[i] = Over(Times(top[i], strength), pixels[i]);
  Replace(top);
}

void InkSurface::Restore(const Snapshot& earlier) {
  if (earlier.size() == before.size()) Replace(earlier);
}

}  // namespace sprout
