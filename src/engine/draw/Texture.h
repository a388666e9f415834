#pragma once
// The pixels behind one or several pictures: in memory, on the graphics card, or both. For the folder's own
// use.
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

// Where a texture's pixels lie on the card: pixel (x, y) has the place ((x + left) / width, ...) there.
struct CardPlace {
  SDL_Texture* texture = nullptr;
  float left = 0, bottom = 0, width = 1, height = 1;
};

// Pixels that a worker will bring. Whoever needs them before makes them.
class LatePixels {
 public:
  explicit LatePixels(std::function<std::vector<Pixel>()> make) : make(std::move(make)) {}
  void Make();  // on any thread; they are there when it returns
  bool AreThere() const { return there; }
  std::vector<Pixel> pixels;

 private:
  std::function<std::vector<Pixel>()> make;
  std::once_flag once;
  std::atomic<bool> there = false;
};

class Texture {
 public:
  Texture(int width, int height);  // transparent, and without memory until somebody asks for it
  Texture(int width, int height, std::vector<Pixel> pixels);
  Texture(int width, int height, std::shared_ptr<LatePixels> late);
  ~Texture();  // on any thread
  const int width, height;
  const uint64_t serial = ++made;  // no other texture has ever had it

  // The rows from the bottom. What is only on the graphics card is read back, which needs the main thread.
  Pixel* Memory();
  void Touch(Area area);                        // after writing into the memory
  uint64_t Version() const { return version; }  // rises with every change

  // Uploads what is new. The memory is given back afterwards unless somebody writes into it. Each level
  // halves the picture in both directions, for drawing it much smaller than it is.
  CardPlace OnCard(int level);
  // Whether painting waits for pixels that are not loaded yet, or leaves them out and counts them.
  static inline bool waits = true;
  static inline int missed = 0;
  SDL_Texture* AsTarget();  // to be painted on; the memory no longer counts

 private:
  bool HasPixels(bool wait);
  bool HasCard() const;
  bool Upload();
  void Release();
  void Download();
  std::vector<Pixel> Halve();

  static inline std::atomic<uint64_t> made = 0;
  std::vector<Pixel> memory;
  std::shared_ptr<LatePixels> late;  // none once they are in the memory
  Area touched;
  SDL_Texture* card = nullptr;  // its own, or a page that it shares
  Area slot;                    // on the page
  bool isTarget = false, written = false;
  int generation = 0;  // of the renderer that owns `card`
  uint64_t version = 0, halvedVersion = 0;
  std::unique_ptr<Texture> half;
};

// Small pictures lie together on large pages, so that most of a screen is drawn in one go.
namespace Pages {
constexpr int Width = 2048, Height = 1024, LargestPicture = 512;
struct Place {
  SDL_Texture* page = nullptr;
  Area slot;
};
Place Take(int width, int height);
void GiveBack(SDL_Texture* page, Area slot);
void Forget();  // after the renderer was closed
bool IsPage(SDL_Texture* texture);
constexpr Vec2 White{2.f / Width, 2.f / Height};  // there every page is white
}  // namespace Pages

// The connection to the graphics card, which Window opens and closes.
namespace Card {
SDL_Renderer* Renderer();  // none before the window is open
int Generation();          // another one after each opening
int LargestTexture();      // its longer side
SDL_Texture* Create(int access, int width, int height);
// Frees a texture, or its slot on a page, after the present frame; from any thread.
void Drop(SDL_Texture* texture, Area slot, int generation);
void FreeDropped();
bool PaintsOnPicture();
}  // namespace Card

}  // namespace sprout
