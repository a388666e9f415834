#pragma once
// Damage tracking for screens that the processor fills. A frame is recorded first, and only the areas that
// differ from the last frame are painted again. Only for use inside engine/draw.
#include <SDL.h>

#include <cstdint>
#include <span>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

void DrawTriangles(SDL_Texture* texture, SDL_BlendMode blend, std::span<const SDL_Vertex> corners,
                   std::span<const int> order);  // draws at once, without recording

class Damage {
 public:
  // The current recording; between Begin and Repair, the painter draws into it.
  static inline Damage* recording = nullptr;

  void Begin(Vec2 screenSize);
  void Clear(Color color);
  // Records triangles in painting order. `look` is a hash of everything but the corners: picture, version,
  // blending.
  void Note(uint64_t look, std::span<const SDL_Vertex> corners, std::span<const int> order);
  // Records a call to the graphics card, which is repeated for each changed part of the screen.
  void Keep(SDL_Texture* texture, SDL_BlendMode blend, std::span<const SDL_Vertex> corners,
            std::span<const int> order);
  int Repair();  // repaints the changed areas and returns the number of pixels painted
  // Forces a full repaint, because the screen no longer shows the last frame.
  void Forget() { tilesBefore.clear(); }

 private:
  struct Call {
    SDL_Texture* texture;
    SDL_BlendMode blend;
    int firstVertex, vertexCount, firstIndex, indexCount;
  };
  std::vector<Area> Changes() const;
  void Paint(Area area);

  int width = 0, height = 0, columns = 0, rows = 0;
  Pixel background;
  std::vector<uint64_t> tiles, tilesBefore;  // for each tile, a hash of everything painted on it
  std::vector<Call> calls;
  std::vector<SDL_Vertex> vertices;
  std::vector<int> indices, near;
};

}  // namespace sprout
