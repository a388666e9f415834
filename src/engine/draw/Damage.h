#pragma once
// Damage tracking, for screens that the processor has to fill. A frame is recorded instead of drawn; only
// where its triangles differ from the last frame's are they painted again. For the folder's own use.
#include <SDL.h>

#include <cstdint>
#include <span>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

void DrawTriangles(SDL_Texture* texture, SDL_BlendMode blend, std::span<const SDL_Vertex> corners,
                   std::span<const int> order);  // at once

class Damage {
 public:
  static inline Damage* recording = nullptr;  // between Begin and Repair; the painter then draws through it

  void Begin(Vec2 screenSize);
  void Clear(Color color);
  // In the order of painting. `look` tells apart what the corners do not: the picture, its version, blending.
  void Note(uint64_t look, std::span<const SDL_Vertex> corners, std::span<const int> order);
  // A call to the graphics card, to be made for each part of the screen that has changed.
  void Keep(SDL_Texture* texture, SDL_BlendMode blend, std::span<const SDL_Vertex> corners,
            std::span<const int> order);
  int Repair();                           // gives the number of pixels painted
  void Forget() { tilesBefore.clear(); }  // the screen no longer shows the last frame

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
  std::vector<uint64_t> tiles, tilesBefore;  // a hash of all that touches each
  std::vector<Call> calls;
  std::vector<SDL_Vertex> vertices;
  std::vector<int> indices, near;
};

}  // namespace sprout
