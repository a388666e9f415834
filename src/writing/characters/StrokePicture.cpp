/*
 * Fills closed outlines row by row: each row is sampled at several heights, the edge crossings at
 * each height are paired into spans, and the share of a pixel that the spans cover scales its
 * alpha.
 */
#include "writing/characters/StrokePicture.h"

#include <algorithm>

namespace sprout {

namespace {
constexpr int Lines = 4;  // how many times each row of pixels is sampled, for smooth edges

// Adds to every pixel of a row how much of it lies between the x positions `from` and `to`.
void Cover(std::span<float> row, float from, float to) {
  from = std::clamp(from, 0.0f, float(row.size()));
  to = std::clamp(to, 0.0f, float(row.size()));
  // A span from 1.25 to 3 adds 0.75 / 4 to pixel 1 and 1 / 4 to pixel 2.
  for (int x = int(from); x < int(row.size()) && float(x) < to; ++x)
    row[size_t(x)] += (std::min(to, float(x + 1)) - std::max(from, float(x))) / Lines;
}
}  // namespace

std::shared_ptr<Picture> StrokePicture(std::span<const std::vector<Vec2>> outlines, int size, Color color) {
  std::vector<Pixel> pixels(size_t(size) * size);
  std::vector<float> row(static_cast<size_t>(size)), crossings;
  for (auto& outline : outlines) {
    if (outline.size() < 3) continue;
    auto [low, high] = std::ranges::minmax(outline, {}, &Vec2::y);
    // The extra row at each end makes up for int() rounding towards zero.
    int first = std::max(0, int(low.y) + size / 2 - 1), last = std::min(size - 1, int(high.y) + size / 2 + 1);
    for (int y = first; y <= last; ++y) {
      std::ranges::fill(row, 0.0f);
      for (int line = 0; line < Lines; ++line) {
        float at = float(y - size / 2) + (float(line) + 0.5f) / Lines;
        crossings.clear();
        for (size_t i = 0; i < outline.size(); ++i) {
          Vec2 a = outline[i], b = outline[(i + 1) % outline.size()];
          // Treating a point exactly at this height as below it keeps an edge chain that passes
          // through a corner from crossing twice. It also leaves out level edges, which would
          // divide by zero.
          if ((a.y > at) != (b.y > at)) crossings.push_back(a.x + (at - a.y) * (b.x - a.x) / (b.y - a.y));
        }
        std::ranges::sort(crossings);
        for (size_t i = 0; i + 1 < crossings.size(); i += 2)
          Cover(row, crossings[i] + float(size) / 2, crossings[i + 1] + float(size) / 2);
      }
      for (int x = 0; x < size; ++x) {
        Pixel& pixel = pixels[size_t(y) * size + x];
        float cover = std::min(1.0f, row[size_t(x)]);
        // Keeps the more opaque pixel instead of adding, so overlapping outlines don't make a
        // translucent colour denser.
        if (Pixel next = Pixel::From(color.WithAlpha(color.a * cover)); next.a > pixel.a) pixel = next;
      }
    }
  }
  return Picture::FromPixels(size, size, std::move(pixels));
}

}  // namespace sprout
