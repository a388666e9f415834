#pragma once
// A category in the list of word cards, as the server sends it.
#include "resources/lists/ResInfo.h"

namespace sprout {

struct EngLishPaintCategoryInfo : ListItemInfo {
  std::string CategoryName;
  std::string ActiveImage, InActiveImage;  // pictures of the category's tab, selected and not selected
  std::string Audio;
  int ItemId = 0;
};

}  // namespace sprout
