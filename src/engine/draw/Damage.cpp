/*
 * Records a frame as triangles and repaints only the parts of the screen that differ from the last
 * frame. Clear has to follow Begin and precede Note, because it sizes the tile hashes that Note
 * mixes the triangles into. Note serves only to find changes, while Keep stores the draw calls for
 * painting. Repair joins the differing tiles into a few rectangles, replays the stored calls in
 * each and keeps the hashes for the next comparison.
 */
#include "engine/draw/Damage.h"

#include <bit>

#include "engine/core/Log.h"
#include "engine/draw/Texture.h"

namespace sprout {
namespace {

// Changes on the screen are tracked in square tiles, whose sides have so many pixels.
constexpr int Tile = 32;
constexpr size_t MostAreas = 16;
// Repainting one more area of the screen takes as much extra time as filling so many pixels.
constexpr int AreaCost = 8 * Tile * Tile;

// The rotation makes the result depend on the order of the values, so two overlapping triangles
// that swap places change a tile's hash.
uint64_t Mix(uint64_t hash, uint64_t value) { return (std::rotl(hash, 23) ^ value) * 0x9E3779B97F4A7C15; }

uint64_t Mix(uint64_t hash, const SDL_Vertex& corner) {
  hash = Mix(hash, std::bit_cast<uint64_t>(corner.position));
  hash = Mix(hash, std::bit_cast<uint32_t>(corner.color));
  return Mix(hash, std::bit_cast<uint64_t>(corner.tex_coord));
}

// Returns the bounding box of a triangle, clipped to the rectangle `limit`.
Area Reach(const SDL_Vertex* corners, const int* three, Area limit) {
  const SDL_FPoint a = corners[three[0]].position, b = corners[three[1]].position,
                   c = corners[three[2]].position;
  // Clamping before the conversion keeps huge coordinates from overflowing an int. A triangle
  // wholly beyond one edge gets the same value twice and thus an empty area.
  const auto within = [](float at, int first, int count) {
    // a coordinate that is NaN (not a number) counts as beyond the screen's edge
    return at > float(first) ? int(std::min(at, float(first + count))) : first;
  };
  const int left = within(std::min({a.x, b.x, c.x}), limit.x, limit.width);
  // The added 1 includes the pixel that the edge covers only partly: x from 10.2 to 20.5 gives
  // left 10 and right 21, thus the pixels 10 to 20.
  const int right = within(std::max({a.x, b.x, c.x}) + 1, limit.x, limit.width);
  const int low = within(std::min({a.y, b.y, c.y}), limit.y, limit.height);
  const int high = within(std::max({a.y, b.y, c.y}) + 1, limit.y, limit.height);
  return {left, low, right - left, high - low};
}

int Pixels(Area area) { return area.width * area.height; }

// Merges a changed area into the one that has to grow least for it, or adds it to the list if that makes
// repainting cheaper.
void Gather(std::vector<Area>& areas, Area added) {
  // The pixels that a merged box would repaint needlessly. Two single tiles in a row, 256 pixels
  // apart from left side to left side, waste 9216 - 2048 = 7168, less than AreaCost (8192), and
  // are merged; 320 pixels apart they waste 9216 and stay separate.
  const auto waste = [&](Area area) { return Pixels(area.Including(added)) - Pixels(area) - Pixels(added); };
  const auto best = std::ranges::min_element(areas, {}, waste);
  if (best == areas.end() || (waste(*best) > AreaCost && areas.size() < MostAreas))
    return areas.push_back(added);
  added = best->Including(added);
  areas.erase(best);
  Gather(areas, added);  // adds the merged area to the list again, because it may now overlap others
}

}  // namespace

void DrawTriangles(SDL_Texture* texture, SDL_BlendMode blend, std::span<const SDL_Vertex> corners,
                   std::span<const int> order) {
  SDL_SetTextureBlendMode(texture, blend);
  if (SDL_RenderGeometry(Card::Renderer(), texture, corners.data(), corners.size(), order.data(),
                         order.size()))
    LogOnce(LogKind::Error, fmt::format("Drawing failed: {}", SDL_GetError()));
}

void Damage::Begin(Vec2 screenSize) {
  // Comparing the number of tiles in Changes isn't enough to notice a new size: 64 x 32 and 32 x
  // 64 pixels both have two tiles.
  if (screenSize != Vec2{float(width), float(height)}) Forget();
  width = int(screenSize.x);
  height = int(screenSize.y);
  columns = (width + Tile - 1) / Tile;
  rows = (height + Tile - 1) / Tile;
  recording = this;
}

// Drops everything recorded so far, because the fill covers it. The tiles start with the
// background colour, so a new colour alone makes all of them differ.
void Damage::Clear(Color color) {
  background = Pixel::From(color);
  tiles.assign(size_t(columns) * rows, std::bit_cast<uint32_t>(background));
  calls.clear();
  vertices.clear();
  indices.clear();
}

void Damage::Note(uint64_t look, std::span<const SDL_Vertex> corners, std::span<const int> order) {
  for (size_t i = 0; i < order.size(); i += 3) {
    const Area reach = Reach(corners.data(), &order[i], {0, 0, width, height});
    if (reach.IsEmpty()) continue;
    const uint64_t hash =
        Mix(Mix(Mix(look, corners[order[i]]), corners[order[i + 1]]), corners[order[i + 2]]);
    for (int row = reach.y / Tile; row * Tile < reach.y + reach.height; ++row)
      for (int column = reach.x / Tile; column * Tile < reach.x + reach.width; ++column) {
        uint64_t& tile = tiles[row * columns + column];
        tile = Mix(tile, hash);
      }
  }
}

// The corners are copied, but the texture is only pointed to and must live until Repair. The
// indices still count from the call's own first corner.
void Damage::Keep(SDL_Texture* texture, SDL_BlendMode blend, std::span<const SDL_Vertex> corners,
                  std::span<const int> order) {
  calls.push_back(
      {texture, blend, int(vertices.size()), int(corners.size()), int(indices.size()), int(order.size())});
  vertices.insert(vertices.end(), corners.begin(), corners.end());
  indices.insert(indices.end(), order.begin(), order.end());
}

std::vector<Area> Damage::Changes() const {
  const Area whole{0, 0, width, height};
  if (tilesBefore.size() != tiles.size()) return {whole};
  std::vector<Area> areas;
  for (int row = 0; row < rows; ++row) {
    const auto differs = [&](int column) {
      return tiles[row * columns + column] != tilesBefore[row * columns + column];
    };
    for (int column = 0; column < columns; ++column) {
      const int first = column;
      while (column < columns && differs(column)) ++column;
      if (column > first)
        Gather(areas, Area{first * Tile, row * Tile, (column - first) * Tile, Tile}.Within(whole));
    }
  }
  return areas;
}

int Damage::Repair() {
  int pixels = 0;
  recording = nullptr;
  for (Area area : Changes()) {
    Paint(area);
    pixels += Pixels(area);
  }
  SDL_RenderSetClipRect(Card::Renderer(), nullptr);
  std::swap(tiles, tilesBefore);
  return pixels;
}

void Damage::Paint(Area area) {
  SDL_Renderer* renderer = Card::Renderer();
  const SDL_Rect rect{area.x, area.y, area.width, area.height};
  SDL_RenderSetClipRect(renderer, &rect);
  SDL_SetRenderDrawColor(renderer, background.r, background.g, background.b, background.a);
  SDL_RenderFillRect(renderer, &rect);
  for (const Call& call : calls) {
    const SDL_Vertex* corners = &vertices[call.firstVertex];
    near.clear();
    // Keeps the triangles in their recorded order, so that they overlap as before. The clip
    // rectangle cuts off whatever reaches beyond the area.
    for (int i = call.firstIndex; i < call.firstIndex + call.indexCount; i += 3)
      if (!Reach(corners, &indices[i], area).IsEmpty()) near.insert(near.end(), &indices[i], &indices[i] + 3);
    if (!near.empty()) DrawTriangles(call.texture, call.blend, {corners, size_t(call.vertexCount)}, near);
  }
}

}  // namespace sprout
