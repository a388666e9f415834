#pragma once
// A category in the list of word cards, as the server sends it.
#include "resources/lists/ResInfo.h"

namespace sprout {

struct EngLishPaintCategoryInfo : ListItemInfo {
  std::string CategoryName;
  // Pictures of the category's tab: while it is selected, and while it isn't.
  std::string ActiveImage, InActiveImage;
  std::string Audio;
  int ItemId = 0;
};

}  // namespace sprout
