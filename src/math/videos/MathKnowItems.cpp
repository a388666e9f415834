#include "math/videos/MathKnowItems.h"

#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

void MathKnowCategoryItem::SetItemData(const MathKnowCategoryInfo& data, int index) {
  dataInfo = data;
  indexNum = index;
  textTitle->text = data.Name;
}

void MathKnowVideoListItem::SetItemData(const MathKnowVideoListInfo& data, int index) {
  dataInfo = data;
  indexNum = index;
  textTitle->text = data.Name;
}

void MathKnowVideoListItem::SetImage(const std::vector<MathKnowVideoListInfo>& list, int index) {
  AsyncImageBehaviour::Instance()->SetImage(list.at(index).Image, imgVideoBg, "Sprites/MathTest/no_picture");
}

std::function<void(Object*, int)> MathKnowVideoListItem::Fill(const std::vector<MathKnowVideoListInfo>& list,
                                                              std::function<void(int)> tapped) {
  return [&list, tapped = std::move(tapped)](Object* cell, int index) {
    auto* item = cell->Get<MathKnowVideoListItem>();
    item->SetItemData(list[index], index);
    item->SetImage(list, index);
    item->actionClick = [tapped](const auto&, int chosen) { tapped(chosen); };
  };
}

DESCRIBE(MathKnowCategoryItem, Field(textTitle), Method(OnClickItem));
DESCRIBE(MathKnowVideoListItem, Field(imgVideoBg), Field(textTitle), Method(OnClickItem));

}  // namespace sprout
