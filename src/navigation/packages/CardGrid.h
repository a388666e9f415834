#pragma once
// Places cards on pages that lie side by side. Each page has two rows of cards.
#include "engine/core/Object.h"

namespace sprout {

// Describes the size and the positions of the cards. All lengths are in design pixels.
struct CardGrid {
  const char *pageTemplate, *cardTemplate;
  int columns;
  float pageTop;
  // `firstCard` is the position of the first card's upper left corner on its page.
  Vec2 cardSize, firstCard, step;

  int PagesFor(int cards) const { return (cards + 2 * columns - 1) / (2 * columns); }
  // Creates the pages and cards as children of `content`; everything that `content` contained before is
  // destroyed.
  std::vector<Object*> Make(Object* content, int count) const;
};

}  // namespace sprout
