#include <SDL.h>

#include "engine/draw/Texture.h"

namespace sprout {
namespace {

struct Span {
  int x, width;
};
struct Shelf {
  int y, height;
  std::vector<Span> free;  // the free parts of a row of the texture page, from left to right
  bool IsEmpty() const { return free.size() == 1 && free[0].width == Pages::Width; }
};
struct Page {
  SDL_Texture* texture;
  std::vector<Shelf> shelves;
  bool IsEmpty() const {
    return shelves.size() == 1 && !shelves[0].free.empty() && shelves[0].free[0].width == Pages::Width - 4;
  }
  int Top() const { return shelves.empty() ? 0 : shelves.back().y + shelves.back().height; }
};
std::vector<Page> pages;

Pages::Place TakeFrom(Page& page, Shelf& shelf, int width, int height) {
  for (size_t i = 0; i < shelf.free.size(); ++i) {
    Span& span = shelf.free[i];
    if (span.width < width) continue;
    Area slot{span.x, shelf.y, width, height};
    span.x += width;
    span.width -= width;
    if (!span.width) shelf.free.erase(shelf.free.begin() + i);
    return {page.texture, slot};
  }
  return {};
}

}  // namespace

Pages::Place Pages::Take(int width, int height) {
  for (Page& page : pages) {
    for (Shelf& shelf : page.shelves) {
      bool fits = shelf.height >= height && (shelf.height <= height * 5 / 4 + 8 || shelf.IsEmpty());
      if (!fits) continue;
      if (Place place = TakeFrom(page, shelf, width, height); place.page) return place;
    }
    int room = Height - page.Top(), wanted = (height + 7) / 8 * 8;
    if (room < wanted) continue;
    page.shelves.push_back({page.Top(), wanted, {{0, Width}}});
    return TakeFrom(page, page.shelves.back(), width, height);
  }
  SDL_Texture* texture = Card::Create(SDL_TEXTUREACCESS_STATIC, Width, Height);
  if (!texture) return {};
  pages.push_back({texture, {}});
  std::vector<Pixel> white(16, Pixel{255, 255, 255, 255});
  SDL_Rect corner{0, 0, 4, 4};
  SDL_UpdateTexture(texture, &corner, white.data(), 16);
  pages.back().shelves.push_back({0, 8, {{4, Width - 4}}});
  return Take(width, height);
}

void Pages::GiveBack(SDL_Texture* texture, Area slot) {
  for (Page& page : pages) {
    if (page.texture != texture) continue;
    for (Shelf& shelf : page.shelves) {
      if (shelf.y != slot.y) continue;
      auto after =
          std::find_if(shelf.free.begin(), shelf.free.end(), [&](Span& span) { return span.x > slot.x; });
      auto here = shelf.free.insert(after, {slot.x, slot.width});
      if (auto next = here + 1; next != shelf.free.end() && here->x + here->width == next->x) {
        here->width += next->width;
        shelf.free.erase(next);
      }
      if (here != shelf.free.begin() && (here - 1)->x + (here - 1)->width == here->x) {
        (here - 1)->width += here->width;
        shelf.free.erase(here);
      }
    }
    while (!page.shelves.empty() && page.shelves.back().IsEmpty()) page.shelves.pop_back();
  }
  // Frees texture pages on which no picture is left, except for the first page.
  std::erase_if(pages, [texture, first = pages.empty() ? nullptr : pages[0].texture](const Page& page) {
    const bool goes = page.texture == texture && texture != first && page.IsEmpty();
    if (goes) SDL_DestroyTexture(texture);
    return goes;
  });
}

void Pages::Forget() { pages.clear(); }

bool Pages::IsPage(SDL_Texture* texture) {
  return std::any_of(pages.begin(), pages.end(), [&](Page& page) { return page.texture == texture; });
}

}  // namespace sprout
