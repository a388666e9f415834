#include "engine/draw/Texture.h"

#include <SDL.h>

#include "engine/core/Log.h"

namespace sprout {
namespace {

// The number of pixels by which a picture's edge is repeated around it on a shared texture page. Otherwise
// the colours of neighbouring pictures would bleed in.
constexpr int Border = 1;
// Pixels are read back from the graphics card in tiles of one size. For each different size, SDL would keep
// memory that it never frees.
constexpr int TileSize = 512;

// Copies a part of one texture to another and restores the render target afterwards.
void CopyOnto(SDL_Texture* target, SDL_Texture* source, const Area& part) {
  SDL_Renderer* renderer = Card::Renderer();
  SDL_Texture* before = SDL_GetRenderTarget(renderer);
  SDL_SetRenderTarget(renderer, target);
  SDL_SetTextureBlendMode(source, SDL_BLENDMODE_NONE);
  SDL_SetTextureScaleMode(source, SDL_ScaleModeNearest);
  SDL_Rect from{part.x, part.y, part.width, part.height}, to{0, 0, part.width, part.height};
  SDL_RenderCopy(renderer, source, &from, &to);
  SDL_SetRenderTarget(renderer, before);
  SDL_SetTextureScaleMode(source, SDL_ScaleModeLinear);
}

void ReadBack(SDL_Texture* target, const Area& part, Pixel* into, int rowLength) {
  SDL_Renderer* renderer = Card::Renderer();
  SDL_Texture* before = SDL_GetRenderTarget(renderer);
  SDL_SetRenderTarget(renderer, target);
  const SDL_Rect from{part.x, part.y, part.width, part.height};
  if (SDL_RenderReadPixels(renderer, &from, SDL_PIXELFORMAT_RGBA32, into, rowLength * 4))
    LogError("A picture could not be read back: {}", SDL_GetError());
  SDL_SetRenderTarget(renderer, before);
}

void ClearTarget(SDL_Texture* target) {
  SDL_Renderer* renderer = Card::Renderer();
  SDL_Texture* before = SDL_GetRenderTarget(renderer);
  SDL_SetRenderTarget(renderer, target);
  SDL_SetRenderDrawColor(renderer, 0, 0, 0, 0);
  SDL_RenderClear(renderer);
  SDL_SetRenderTarget(renderer, before);
}

}  // namespace

Texture::Texture(int width, int height) : width(std::max(width, 1)), height(std::max(height, 1)) {}

Texture::Texture(int width, int height, std::vector<Pixel> pixels)
    : width(std::max(width, 1)), height(std::max(height, 1)), memory(std::move(pixels)) {
  memory.resize(size_t(this->width) * this->height);
}

Texture::Texture(int width, int height, std::shared_ptr<LatePixels> late)
    : width(width), height(height), late(std::move(late)) {}

Texture::~Texture() { Release(); }

void LatePixels::Make() {
  std::call_once(once, [this] {
    pixels = make();
    make = nullptr;
    there = true;
  });
}

bool Texture::HasPixels(bool wait) {
  if (!late) return true;
  if (!wait && !late->AreThere()) return false;
  late->Make();
  memory = std::move(late->pixels);
  memory.resize(size_t(width) * height);
  late = nullptr;
  return true;
}

void Texture::Release() {
  if (card) Card::Drop(card, slot, generation);
  card = nullptr;
  slot = {};
  isTarget = false;
}

bool Texture::HasCard() const { return card && generation == Card::Generation(); }

Pixel* Texture::Memory() {
  HasPixels(true);
  if (memory.empty()) Download();
  return memory.data();
}

void Texture::Touch(Area area) {
  touched = touched.Including(area.Within({0, 0, width, height}));
  written = true;
  ++version;
}

void Texture::Download() {
  memory.resize(size_t(width) * height);
  if (!HasCard()) return;
  if (isTarget) return ReadBack(card, {0, 0, width, height}, memory.data(), width);
  SDL_Texture* tile = Card::Create(SDL_TEXTUREACCESS_TARGET, TileSize, TileSize);
  if (!tile) return;
  const int border = slot.IsEmpty() ? 0 : Border;
  for (int y = 0; y < height; y += TileSize)
    for (int x = 0; x < width; x += TileSize) {
      const int across = std::min(TileSize, width - x), up = std::min(TileSize, height - y);
      CopyOnto(tile, card, {slot.x + border + x, slot.y + border + y, across, up});
      ReadBack(tile, {0, 0, across, up}, &memory[size_t(y) * width + x], width);
    }
  SDL_DestroyTexture(tile);
}

bool Texture::Upload() {
  if (!Card::Renderer()) return false;
  // A changed picture gets a new place on its texture page. The old place must not be overwritten, because
  // the graphics card may still be drawing from it.
  if (HasCard() && written && !slot.IsEmpty()) Release();
  if (!HasCard()) {
    memory.resize(size_t(width) * height);
    touched = {0, 0, width, height};
    card = nullptr;
    slot = {};
    isTarget = false;
    generation = Card::Generation();
    if (!written && std::max(width, height) <= Pages::LargestPicture) {
      auto place = Pages::Take(width + 2 * Border, height + 2 * Border);
      card = place.page;
      slot = place.slot;
    }
    if (!card) card = Card::Create(SDL_TEXTUREACCESS_STATIC, width, height);
    if (!card) return false;
  }
  if (touched.IsEmpty()) return true;
  if (slot.IsEmpty()) {
    SDL_Rect rect{touched.x, touched.y, touched.width, touched.height};
    SDL_UpdateTexture(card, &rect, &memory[size_t(touched.y) * width + touched.x], width * 4);
  } else {
    std::vector<Pixel> rows(size_t(slot.width) * slot.height);
    for (int y = 0; y < slot.height; ++y) {
      const Pixel* from = &memory[size_t(std::clamp(y - Border, 0, height - 1)) * width];
      Pixel* to = &rows[size_t(y) * slot.width];
      std::copy_n(from, width, to + Border);
      to[0] = from[0];
      to[slot.width - 1] = from[width - 1];
    }
    SDL_Rect rect{slot.x, slot.y, slot.width, slot.height};
    SDL_UpdateTexture(card, &rect, rows.data(), slot.width * 4);
  }
  touched = {};
  if (!written) std::vector<Pixel>().swap(memory);
  return true;
}

CardPlace Texture::OnCard(int level) {
  if (!HasPixels(waits)) {
    ++missed;
    return CardPlace{};
  }
  if (std::max(width, height) > Card::LargestTexture()) level = std::max(level, 1);
  if (level > 0 && !isTarget && std::min(width, height) > 1) {
    if (!half || halvedVersion != version) {
      half = std::make_unique<Texture>(width / 2, height / 2, Halve());
      halvedVersion = version;
    }
    // The pixels come from a copy of half the size, but callers expect coordinates of the full size.
    CardPlace place = half->OnCard(level - 1);
    float across = float(width) / half->width, up = float(height) / half->height;
    return {place.texture, place.left * across, place.bottom * up, place.width * across, place.height * up};
  }
  if (!Upload()) return {};
  if (slot.IsEmpty()) return {card, 0, 0, float(width), float(height)};
  return {card, float(slot.x + Border), float(slot.y + Border), Pages::Width, Pages::Height};
}

std::vector<Pixel> Texture::Halve() {
  const Pixel* from = Memory();
  int w = width / 2, h = height / 2;
  std::vector<Pixel> rows(size_t(w) * h);
  for (int y = 0; y < h; ++y) {
    const Pixel *low = from + size_t(2 * y) * width, *high = low + width;
    for (int x = 0; x < w; ++x, low += 2, high += 2) {
      auto mean = [&](uint8_t Pixel::* part) {
        return uint8_t((low[0].*part + low[1].*part + high[0].*part + high[1].*part + 2) / 4);
      };
      rows[size_t(y) * w + x] = {mean(&Pixel::r), mean(&Pixel::g), mean(&Pixel::b), mean(&Pixel::a)};
    }
  }
  return rows;
}

SDL_Texture* Texture::AsTarget() {
  if (!HasCard()) {  // creates the texture as a render target at once, which avoids converting it later
    HasPixels(true);
    card = Card::Create(SDL_TEXTUREACCESS_TARGET, width, height);
    if (!card) return nullptr;
    if (memory.empty()) ClearTarget(card);
    else SDL_UpdateTexture(card, nullptr, memory.data(), width * 4);
    generation = Card::Generation();
    slot = {};
    touched = {};
    isTarget = true;
  }
  if (!isTarget || !touched.IsEmpty() || !HasCard()) {
    written = true;  // a texture that is painted on can't share a page with others
    if (!isTarget) Memory();
    if (!Upload()) return nullptr;
  }
  if (!isTarget) {
    SDL_Texture* target = Card::Create(SDL_TEXTUREACCESS_TARGET, width, height);
    if (!target) return nullptr;
    CopyOnto(target, card, {0, 0, width, height});
    SDL_DestroyTexture(card);
    card = target;
    isTarget = true;
  }
  std::vector<Pixel>().swap(memory);
  half = nullptr;
  written = false;
  ++version;
  return card;
}

}  // namespace sprout
