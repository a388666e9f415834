#pragma once
// The sheets of paper in a book with curling pages, and functions that show and hide their pages.
#include "engine/core/Object.h"

namespace sprout {

struct Paper {
  Ref<Object> Front, Back;
};

namespace BookUtility {
void ShowPage(Object* page);
// Hides a page and moves it behind the other pages.
void HidePage(Object* page);
void CopyTransform(const Object* from, Object* to);
}  // namespace BookUtility

}  // namespace sprout
