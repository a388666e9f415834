#pragma once
// An item in the list of video categories, and one in the list of videos.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "math/videos/MathKnowledge.h"

namespace sprout {

// A category in the list of video categories. The object's second child is the highlight of the selected
// category.
class MathKnowCategoryItem : public Component {
 public:
  Ref<Text> textTitle;
  std::function<void(int categoryId, int index)> actionClick;
  void SetItemData(const MathKnowCategoryInfo& data, int index);
  void OnClickItem() { actionClick(dataInfo.CategoryId, indexNum); }

 private:
  MathKnowCategoryInfo dataInfo;
  int indexNum = 0;
};

// A video in the list of videos. The highlight of the selected video is the second child of the object's
// first child.
class MathKnowVideoListItem : public Component {
 public:
  Ref<Image> imgVideoBg;
  Ref<Text> textTitle;
  std::function<void(const MathKnowVideoListInfo&, int index)> actionClick;
  void SetItemData(const MathKnowVideoListInfo& data, int index);
  void SetImage(const std::vector<MathKnowVideoListInfo>& list, int index);
  // Returns the function that fills the items of the list of videos. `tapped` receives the index of a tapped
  // video.
  static std::function<void(Object*, int)> Fill(const std::vector<MathKnowVideoListInfo>& list,
                                                std::function<void(int)> tapped);
  void OnClickItem() { actionClick(MathKnowVideoListInfo(dataInfo), indexNum); }

 private:
  MathKnowVideoListInfo dataInfo;
  int indexNum = 0;
};

}  // namespace sprout
