#pragma once
// The pixels behind one or several pictures: in memory, on the graphics card, or both. For the folder's own
// use.
#include <cstdint>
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

class Texture {
 public:
  Texture(int width, int height, std::vector<Pixel> pixels);
  ~Texture();  // on any thread
  const int width, height;

  // The rows from the bottom. What is only on the graphics card is read back, which needs the main thread.
  Pixel* Memory();
  void Touch(Area area);                        // after writing into the memory
  uint64_t Version() const { return version; }  // rises with every change
  // The memory is given back after uploading unless somebody writes into it.
  // Each level halves it in both directions, for drawing much smaller than the pixels.
  CardPlace OnCard(int level);
  SDL_Texture* AsTarget();  // to be painted on; the memory no longer counts

 private:
  struct Halved {
    SDL_Texture* texture;
    uint64_t version;
  };
  bool HasCard() const;
  SDL_Texture* Upload();
  void Download();

  std::vector<Pixel> memory;
  Area touched;
  SDL_Texture* card = nullptr;
  bool isTarget = false, written = false;
  int generation = 0;    // of the renderer that owns `card`
  uint64_t version = 0;  // rises with the contents
  std::vector<Halved> halves;
};

// The connection to the graphics card, which Window opens and closes.
namespace Card {
SDL_Renderer* Renderer();                         // none before the window is open
int Generation();                                 // another one after each opening
void Drop(SDL_Texture* texture, int generation);  // from any thread
void FreeDropped();
bool PaintsOnPicture();
}  // namespace Card

}  // namespace sprout
