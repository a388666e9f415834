#pragma once
// The category buttons and the cards in the list of English word cards.
#include "english/word_cards/PaintLists.h"
#include "navigation/packages/PackageCard.h"

namespace sprout {

class EnglishPaintListMenu : public Component {
 public:
  std::function<void(int categoryId)> actionClick;

  void InitUI(const EngLishPaintCategoryInfo& category, int selectId);
  // Updates whether this button is selected; a selected button speaks the name of its category.
  void Select(int selectId);
  void ClickMenu() { actionClick(categoryInfo.ItemId); }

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
