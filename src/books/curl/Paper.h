#pragma once
// The sheets of a book whose pages curl, and how their pages are shown.
#include "engine/core/Object.h"

namespace sprout {

struct Paper {
  Ref<Object> Front, Back;
};

namespace BookUtility {
void ShowPage(Object* page);
void HidePage(Object* page);  // and puts it behind its siblings
void CopyTransform(const Object* from, Object* to);
}  // namespace BookUtility

}  // namespace sprout
