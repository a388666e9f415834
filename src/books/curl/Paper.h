#pragma once
// The sheets of a book with curling pages, and functions that show and hide their pages.
#include "engine/core/Object.h"

namespace sprout {

struct Paper {
  Ref<Object> Front, Back;
};

namespace BookUtility {
void ShowPage(Object* page);
void HidePage(Object* page);  // hides the page and moves it behind its siblings
void CopyTransform(const Object* from, Object* to);
}  // namespace BookUtility

}  // namespace sprout
