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

// Where a texture's pixels are on the graphics card: pixel (x, y) has the coordinates ((x + left) / width, (y
// + bottom) / height).
struct CardPlace {
  SDL_Texture* texture = nullptr;
  float left = 0, bottom = 0, width = 1, height = 1;
};

// Pixels that a worker will decode. If they are needed earlier, they are decoded at once.
class LatePixels {
 public:
  explicit LatePixels(std::function<std::vector<Pixel>()> make) : make(std::move(make)) {}
  void Make();  // decodes the pixels if that has not happened yet; any thread may call it
  bool AreThere() const { return there; }
  std::vector<Pixel> pixels;

 private:
  std::function<std::vector<Pixel>()> make;
  std::once_flag once;
  std::atomic<bool> there = false;
};

class Texture {
 public:
  // Creates a transparent texture. It takes memory only once its pixels are needed.
  Texture(int width, int height);
  Texture(int width, int height, std::vector<Pixel> pixels);
  Texture(int width, int height, std::shared_ptr<LatePixels> late);
  ~Texture();  // any thread may destroy a texture
  const int width, height;
  const uint64_t serial = ++made;  // a unique number for each texture

  // The texture's pixels, row by row from the bottom. If they exist only on the graphics card, they are read
  // back, which works only on the main thread.
  Pixel* Memory();
  void Touch(Area area);                        // marks an area as changed after writing to Memory()
  uint64_t Version() const { return version; }  // a number that increases with every change of the pixels

  // Uploads changes to the graphics card, then frees the pixels' memory if nobody is changing them. `level`
  // chooses a smaller copy, for pictures that are drawn much smaller than they are: each level has half the
  // width and height of the one before.
  CardPlace OnCard(int level);
  // If true, painting waits for pictures that are not decoded yet. If false, it skips them and counts them in
  // `missed`.
  static inline bool waits = true;
  static inline int missed = 0;
  // Makes the texture a render target, so that it can be painted on; the pixels in memory become invalid.
  SDL_Texture* AsTarget();

 private:
  bool HasPixels(bool wait);
  bool HasCard() const;
  bool Upload();
  void Release();
  void Download();
  std::vector<Pixel> Halve();

  static inline std::atomic<uint64_t> made = 0;
  std::vector<Pixel> memory;
  std::shared_ptr<LatePixels> late;  // pixels that are not decoded yet; null once they are in `memory`
  Area touched;
  // This picture's own texture on the graphics card, or a page shared with others.
  SDL_Texture* card = nullptr;
  Area slot;  // the picture's place on the shared texture page
  bool isTarget = false, written = false;
  int generation = 0;  // `card` is valid only while Card::Generation() returns this number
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
void Forget();  // forgets all texture pages, after the renderer was closed
bool IsPage(SDL_Texture* texture);
// The coordinates of a point that is white on every texture page.
constexpr Vec2 White{2.f / Width, 2.f / Height};
}  // namespace Pages

// The access to the graphics card. Window opens and closes it.
namespace Card {
SDL_Renderer* Renderer();  // the renderer; null while no window is open
int Generation();          // a number that changes each time the renderer is opened
int LargestTexture();      // the greatest width and height of a texture
SDL_Texture* Create(int access, int width, int height);
// Frees a texture, or a picture's place on a texture page, after the current frame. Any thread may call it.
void Drop(SDL_Texture* texture, Area slot, int generation);
void FreeDropped();
bool PaintsOnPicture();
}  // namespace Card

}  // namespace sprout
