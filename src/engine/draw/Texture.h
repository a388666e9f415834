#pragma once
// The pixels of one or more pictures, in memory, on the graphics card, or both. Only for use inside
// engine/draw.
#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <mutex>
#include <vector>

#include "engine/draw/Picture.h"

struct SDL_Texture;
struct SDL_Renderer;

namespace sprout {

// A texture's place on the graphics card: pixel (x, y) has the coordinates ((x + left) / width, (y + bottom)
// / height).
struct CardPlace {
  SDL_Texture* texture = nullptr;
  float left = 0, bottom = 0, width = 1, height = 1;
};

// Pixels that a worker decodes later. Whoever needs them earlier decodes them at once.
class LatePixels {
 public:
  explicit LatePixels(std::function<std::vector<Pixel>()> make) : make(std::move(make)) {}
  void Make();  // decodes the pixels unless that is done; any thread may call it
  bool AreThere() const { return there; }
  std::vector<Pixel> pixels;

 private:
  std::function<std::vector<Pixel>()> make;
  std::once_flag once;
  std::atomic<bool> there = false;
};

class Texture {
 public:
  // A transparent texture, which takes memory only once its pixels are needed.
  Texture(int width, int height);
  Texture(int width, int height, std::vector<Pixel> pixels);
  Texture(int width, int height, std::shared_ptr<LatePixels> late);
  ~Texture();  // may run on any thread
  const int width, height;
  const uint64_t serial = ++made;  // a unique number that is never used again

  // The pixels, row by row from the bottom. Those that are only on the graphics card are read back; that
  // works on the main thread only.
  Pixel* Memory();
  void Touch(Area area);                        // marks an area as changed after writing to Memory()
  uint64_t Version() const { return version; }  // a number that rises with every change

  // Uploads changes, then frees the memory unless somebody writes to it. Each level is half as wide and high
  // as the one before, for drawing the picture much smaller than it is.
  CardPlace OnCard(int level);
  // Whether painting waits for pixels that are not decoded yet. If not, it skips them and counts them in
  // `missed`.
  static inline bool waits = true;
  static inline int missed = 0;
  SDL_Texture* AsTarget();  // makes this a render target; the pixels in memory become invalid

 private:
  bool HasPixels(bool wait);
  bool HasCard() const;
  bool Upload();
  void Release();
  void Download();
  std::vector<Pixel> Halve();

  static inline std::atomic<uint64_t> made = 0;
  std::vector<Pixel> memory;
  std::shared_ptr<LatePixels> late;  // null once the pixels are in memory
  Area touched;
  SDL_Texture* card = nullptr;  // the texture's own, or a page shared with others
  Area slot;                    // the place on a shared page
  bool isTarget = false, written = false;
  int generation = 0;  // the renderer's generation in which `card` was made
  uint64_t version = 0, halvedVersion = 0;
  std::unique_ptr<Texture> half;
};

// The texture atlas: small pictures share large pages, so that most of a screen takes one draw call.
namespace Pages {
constexpr int Width = 2048, Height = 1024, LargestPicture = 512;
struct Place {
  SDL_Texture* page = nullptr;
  Area slot;
};
Place Take(int width, int height);
void GiveBack(SDL_Texture* page, Area slot);
void Forget();  // drops all pages after the renderer was closed
bool IsPage(SDL_Texture* texture);
constexpr Vec2 White{2.f / Width, 2.f / Height};  // a point that is white on every page
}  // namespace Pages

// The connection to the graphics card. Window opens and closes it.
namespace Card {
SDL_Renderer* Renderer();  // null before the window is open
int Generation();          // changes each time the renderer is opened
int LargestTexture();      // the greatest width and height of a texture
SDL_Texture* Create(int access, int width, int height);
// Frees a texture, or its slot on a page, after the current frame. Any thread may call it.
void Drop(SDL_Texture* texture, Area slot, int generation);
void FreeDropped();
bool PaintsOnPicture();
}  // namespace Card

}  // namespace sprout
