#include "engine/draw/Texture.h"

#include <SDL.h>

#include <mutex>

#include "engine/core/Log.h"

namespace sprout {
namespace {

constexpr auto Format = SDL_PIXELFORMAT_RGBA32;

SDL_Texture* Create(int access, int width, int height) {
  SDL_Texture* made = SDL_CreateTexture(Card::Renderer(), Format, access, width, height);
  if (!made) {
    LogOnce(LogKind::Error, fmt::format("No texture of {} × {}: {}", width, height, SDL_GetError()));
    return nullptr;
  }
  SDL_SetTextureScaleMode(made, SDL_ScaleModeLinear);
  return made;
}

// Copies exactly, or smoothly when the target is smaller. The present target stays.
void CopyOnto(SDL_Texture* target, SDL_Texture* source, bool exact) {
  SDL_Renderer* renderer = Card::Renderer();
  SDL_Texture* before = SDL_GetRenderTarget(renderer);
  SDL_SetRenderTarget(renderer, target);
  SDL_SetTextureBlendMode(source, SDL_BLENDMODE_NONE);
  SDL_SetTextureScaleMode(source, exact ? SDL_ScaleModeNearest : SDL_ScaleModeLinear);
  SDL_RenderCopy(renderer, source, nullptr, nullptr);
  SDL_SetTextureScaleMode(source, SDL_ScaleModeLinear);
  SDL_SetRenderTarget(renderer, before);
}

}  // namespace

Texture::Texture(int width, int height, std::vector<Pixel> pixels)
    : width(std::max(width, 1)), height(std::max(height, 1)), memory(std::move(pixels)) {
  memory.resize(size_t(this->width) * this->height);
}

Texture::~Texture() {
  for (Halved& half : halves) Card::Drop(half.texture, generation);
  Card::Drop(card, generation);
}

bool Texture::HasCard() const { return card && generation == Card::Generation(); }

Pixel* Texture::Memory() {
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
  SDL_Renderer* renderer = Card::Renderer();
  SDL_Texture* source = isTarget ? card : Create(SDL_TEXTUREACCESS_TARGET, width, height);
  if (!source) return;
  if (!isTarget) CopyOnto(source, card, true);
  SDL_Texture* before = SDL_GetRenderTarget(renderer);
  SDL_SetRenderTarget(renderer, source);
  if (SDL_RenderReadPixels(renderer, nullptr, Format, memory.data(), width * 4))
    LogError("A picture could not be read back: {}", SDL_GetError());
  SDL_SetRenderTarget(renderer, before);
  if (!isTarget) SDL_DestroyTexture(source);
}

SDL_Texture* Texture::Upload() {
  if (!Card::Renderer()) return nullptr;
  if (!HasCard()) {
    halves.clear();
    isTarget = false;
    generation = Card::Generation();
    card = Create(SDL_TEXTUREACCESS_STATIC, width, height);
    if (!card) return nullptr;
    memory.resize(size_t(width) * height);
    touched = {0, 0, width, height};
  }
  if (!touched.IsEmpty()) {
    SDL_Rect rect{touched.x, touched.y, touched.width, touched.height};
    SDL_UpdateTexture(card, &rect, &memory[size_t(touched.y) * width + touched.x], width * 4);
    touched = {};
    if (!written) std::vector<Pixel>().swap(memory);
  }
  return card;
}

CardPlace Texture::OnCard(int level) {
  SDL_Texture* source = Upload();
  for (int i = 0; i < level && source; ++i) {
    if (i == int(halves.size())) {
      int w = std::max(width >> (i + 1), 1), h = std::max(height >> (i + 1), 1);
      SDL_Texture* made = Create(SDL_TEXTUREACCESS_TARGET, w, h);
      if (!made) break;
      halves.push_back({made, version - 1});
    }
    if (halves[i].version != version) {
      CopyOnto(halves[i].texture, source, false);
      halves[i].version = version;
    }
    source = halves[i].texture;
  }
  return {source, 0, 0, float(width), float(height)};
}

SDL_Texture* Texture::AsTarget() {
  SDL_Texture* present = Upload();
  if (present && !isTarget) {
    SDL_Texture* target = Create(SDL_TEXTUREACCESS_TARGET, width, height);
    if (!target) return nullptr;
    CopyOnto(target, present, true);
    SDL_DestroyTexture(present);
    card = target;
    isTarget = true;
  }
  std::vector<Pixel>().swap(memory);
  written = false;
  ++version;
  return card;
}

}  // namespace sprout
