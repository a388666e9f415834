#include "english/word_cards/PaintListViews.h"

#include "engine/core/World.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "ui/AudioHelper.h"

namespace sprout {

void EnglishPaintListMenu::InitUI(const EngLishPaintCategoryInfo& category, int selectId) {
  categoryInfo = category;
  Select(selectId);
}

void EnglishPaintListMenu::Select(int selectId) {
  const bool isSelected = selectId == categoryInfo.ItemId;
  AsyncImageBehaviour::Instance()->SetImage(
      isSelected ? categoryInfo.ActiveImage : categoryInfo.InActiveImage, imgMenu,
      fmt::format("Sprites/EnglishPaintList/category{}{}", categoryInfo.ItemId, isSelected ? "_on" : ""));
}

void EnglishPaintListMenu::ClickMenu() {
  actionClick(categoryInfo.ItemId);
  AudioHelper::PlayNetworkAudio(FindObject("audioDub")->Get<AudioSource>(), categoryInfo.Audio);
}

void EnglishPaintListItem::InitUI(const EnglishPaintInfo& paintInfo, int itemIndex) {
  constexpr int Backgrounds = 9;
  ItemId = paintInfo.ItemId;
  textTitle->text = paintInfo.PaintName;
  imgBg->picture =
      Load<Picture>(fmt::format("Sprites/EnglishPaintList/paintlist_thumb_bg{}", itemIndex % Backgrounds));
  AsyncImageBehaviour::Instance()->SetImage(paintInfo.Image, imgThumb,
                                            fmt::format("Sprites/EnglishPaintList/card{}", ItemId));
}

DESCRIBE(EnglishPaintListMenu, Field(imgMenu), Method(ClickMenu));
DESCRIBE(EnglishPaintListItem, Base(PackageCard), Field(imgBg));

}  // namespace sprout
