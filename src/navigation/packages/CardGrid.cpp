/*
 * Rebuilds the pages under `content` and returns the cards in the order of their index, so that
 * the caller can fill them. With a count of 0, the content gets a width of 0 and the result is
 * empty.
 */
#include "navigation/packages/CardGrid.h"

#include "engine/core/World.h"
#include "engine/scene/Template.h"

namespace sprout {

std::vector<Object*> CardGrid::Make(Object* content, int count) const {
  constexpr Vec2 Page{970, 565};
  const int pageSize = 2 * columns;
  // Iterates over a copy, so that destroying pages can't disturb the loop.
  for (Object* page : std::vector(content->Children())) Destroy(page);
  content->SetSize({Page.x * float(PagesFor(count)), Page.y});
  std::vector<Object*> cards;
  Object* page = nullptr;
  for (int i = 0; i < count; ++i) {
    // With 3 columns, a page holds 6 cards. Card 10 is then in slot 4 of page 1, which is column 1
    // of row 1, counted from 0.
    const int slot = i % pageSize;
    if (slot == 0) {
      page = Create(pageTemplate, content);
      page->SetName(fmt::format("page{}", i / pageSize));
      page->SetInset(Edge::Left, Page.x * float(i / pageSize), Page.x);
      page->SetInset(Edge::Top, pageTop, Page.y);
    }
    Object* card = cards.emplace_back(Create(cardTemplate, page));
    card->SetName(fmt::format("Item{}", i));
    card->SetInset(Edge::Left, firstCard.x + step.x * float(slot % columns), cardSize.x);
    card->SetInset(Edge::Top, firstCard.y + step.y * float(slot / columns), cardSize.y);
  }
  return cards;
}

}  // namespace sprout
