#pragma once
// The items in the lists of video categories and videos.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "math/videos/MathKnowledge.h"

namespace sprout {

// A category. The object's second child is the highlight.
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

// A video. The highlight is the second child of the object's first child.
class MathKnowVideoListItem : public Component {
 public:
  Ref<Image> imgVideoBg;
  Ref<Text> textTitle;
  std::function<void(const MathKnowVideoListInfo&, int index)> actionClick;
  void SetItemData(const MathKnowVideoListInfo& data, int index);
  void SetImage(const std::vector<MathKnowVideoListInfo>& list, int index);
  // Returns the callback that fills the items of a list. `tapped` gets the index of the video that was
  // tapped.
  static std::function<void(Object*, int)> Fill(const std::vector<MathKnowVideoListInfo>& list,
                                                std::function<void(int)> tapped);
  void OnClickItem() { actionClick(MathKnowVideoListInfo(dataInfo), indexNum); }

 private:
  MathKnowVideoListInfo dataInfo;
  int indexNum = 0;
};

}  // namespace sprout
