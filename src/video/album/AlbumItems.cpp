/*
 * Fills an item of the album and switches its look between selected and unselected. Show stores
 * the title's position before its first call of ChangeIsSelect, because tabs place the title
 * relative to it. A tap only runs the action that was passed to Show.
 */
#include "video/album/AlbumItems.h"

#include "engine/core/Type.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

void AlbumItem::Show(const std::string& name, const std::string& pictureUrl, Action choose) {
  orVect = title->object->AnchoredPosition();
  title->text = name;
  AsyncImageBehaviour::Instance()->SetImage(pictureUrl, icon);
  ActionChoose = std::move(choose);
  ChangeIsSelect(false);
}

void AlbumItem::ButtonClick() {
  if (ActionChoose) ActionChoose();
}

void TopVItem::ChangeIsSelect(bool isSelect) {
  bg->object->SetActive(isSelect);
  icon->object->SetActive(isSelect);
  // Starts from the stored position, so repeated selection doesn't push the title further right.
  title->object->SetAnchoredPosition(orVect + Vec2{isSelect ? 20.f : 0, 0});
  title->size = isSelect ? 28 : 26;
  if (isSelect) object->SetSiblingIndex(-1);
}

void RightVitem::ChangeIsSelect(bool isSelect) {
  bg->object->SetActive(isSelect);
  playImg->SetActive(isSelect);
}

DESCRIBE(AlbumItem, Field(icon), Field(bg), Field(title), Method(ButtonClick));
DESCRIBE(TopVItem, Base(AlbumItem));
DESCRIBE(RightVitem, Base(AlbumItem), Field(playImg));

}  // namespace sprout
