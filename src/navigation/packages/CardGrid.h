#pragma once
// A layout of cards in two rows, on pages side by side.
#include "engine/core/Object.h"

namespace sprout {

// All lengths are in design pixels.
struct CardGrid {
  const char *pageTemplate, *cardTemplate;
  int columns;
  float pageTop;
  Vec2 cardSize, firstCard, step;  // `firstCard` is the first card's upper left corner, relative to its page

  int PagesFor(int cards) const { return (cards + 2 * columns - 1) / (2 * columns); }
  std::vector<Object*> Make(Object* content, int count) const;  // replaces everything in `content`
};

}  // namespace sprout
