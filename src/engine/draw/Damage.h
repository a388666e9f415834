#pragma once
// Damage tracking, for devices on which the processor draws and not a graphics card. A frame is recorded
// first, and only the areas that differ from the last frame are painted again. Only for use inside
// engine/draw.
#include <SDL.h>

#include <cstdint>
#include <span>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

// Draws triangles on the screen at once, without recording them.
void DrawTriangles(SDL_Texture* texture, SDL_BlendMode blend, std::span<const SDL_Vertex> corners,
                   std::span<const int> order);

class Damage {
 public:
  // The frame that is being recorded; null if there is none. Between Begin and Repair, the painter adds its
  // triangles to it.
  static inline Damage* recording = nullptr;

  void Begin(Vec2 screenSize);
  void Clear(Color color);
  // Records triangles in painting order. `look` is a hash of everything except their corners: the picture,
  // its version and the blending.
  void Note(uint64_t look, std::span<const SDL_Vertex> corners, std::span<const int> order);
  // Records a draw call, which is repeated for each changed area of the screen.
  void Keep(SDL_Texture* texture, SDL_BlendMode blend, std::span<const SDL_Vertex> corners,
            std::span<const int> order);
  int Repair();  // repaints the changed areas and returns the number of repainted pixels
  // Makes the next frame repaint everything, because the screen no longer shows the last frame.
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
  // For each tile of the screen, a hash of everything painted on it.
  std::vector<uint64_t> tiles, tilesBefore;
  std::vector<Call> calls;
  std::vector<SDL_Vertex> vertices;
  std::vector<int> indices, near;
};

}  // namespace sprout
