#pragma once
// Cards in two rows on pages that lie side by side.
#include "engine/core/Object.h"

namespace sprout {

// Lengths are design pixels.
struct CardGrid {
  const char *pageTemplate, *cardTemplate;
  int columns;
  float pageTop;
  Vec2 cardSize, firstCard, step;  // the first card's upper left corner from that of its page

  int PagesFor(int cards) const { return (cards + 2 * columns - 1) / (2 * columns); }
  std::vector<Object*> Make(Object* content, int count) const;  // in place of all that was there
};

}  // namespace sprout
