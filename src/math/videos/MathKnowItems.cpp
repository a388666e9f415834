/*
 * Fills the cells of the category list and the video list and passes taps on. SetItemData leaves a
 * copy of the record and its index in the cell, and OnClickItem later hands these to actionClick,
 * so a cell must be filled and given its action before it can be tapped. For videos, Fill joins
 * these steps into one function.
 */
#include "math/videos/MathKnowItems.h"

#include "math/packages/MathLevelListInfoService.h"
#include "platform/AppConst.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

// Returns the name of the built-in picture that stands for a video without a network: the cover of the level
// with the same name.
static std::string PlaceholderOf(const MathKnowVideoListInfo& video) {
  // The first level that meets both conditions wins. If its LevelId is 7, the result is
  // MathSprites/math_level/7.
  for (const MathLevelListInfo& level : MathLevelListInfoService::getInstance().GetList())
    if (level.name == video.Name && level.LevelId <= MathAppConst::MaxLevelCount)
      return fmt::format("MathSprites/math_level/{}", level.LevelId);
  return "Sprites/MathTest/no_picture";
}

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
  const MathKnowVideoListInfo& video = list.at(index);
  AsyncImageBehaviour::Instance()->SetImage(video.Image, imgVideoBg, PlaceholderOf(video));
}

std::function<void(Object*, int)> MathKnowVideoListItem::Fill(const std::vector<MathKnowVideoListInfo>& list,
                                                              std::function<void(int)> tapped) {
  // The list is captured by reference, so it must outlive the returned function. New contents
  // assigned to the same vector appear at the next fill.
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
