#pragma once
// The category buttons and the cards in the list of English word cards.
#include "english/word_cards/PaintLists.h"
#include "navigation/packages/PackageCard.h"

namespace sprout {

class EnglishPaintListMenu : public Component {
 public:
  std::function<void(int categoryId)> actionClick;

  void InitUI(const EngLishPaintCategoryInfo& category, int selectId);
  void Select(int selectId);  // updates whether this button is selected
  void ClickMenu();           // selects the category and speaks its name

 private:
  DESCRIBED;
  Ref<Image> imgMenu;
  EngLishPaintCategoryInfo categoryInfo;
};

class EnglishPaintListItem : public PackageCard {
 public:
  void InitUI(const EnglishPaintInfo& paintInfo, int itemIndex);

 private:
  DESCRIBED;
  Ref<Image> imgBg;
};

}  // namespace sprout
