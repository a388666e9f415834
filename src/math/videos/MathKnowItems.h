#pragma once
// The entries of the lists of categories and of videos.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "math/videos/MathKnowledge.h"

namespace sprout {

// Child 1 of the object is the highlight.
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

// The second child of its first child is the highlight.
class MathKnowVideoListItem : public Component {
 public:
  Ref<Image> imgVideoBg;
  Ref<Text> textTitle;
  std::function<void(const MathKnowVideoListInfo&, int index)> actionClick;
  void SetItemData(const MathKnowVideoListInfo& data, int index);
  void SetImage(const std::vector<MathKnowVideoListInfo>& list, int index);
  // Gives the callback that fills a list's items; `tapped` hears the place of a video.
  static std::function<void(Object*, int)> Fill(const std::vector<MathKnowVideoListInfo>& list,
                                                std::function<void(int)> tapped);
  void OnClickItem() { actionClick(MathKnowVideoListInfo(dataInfo), indexNum); }

 private:
  MathKnowVideoListInfo dataInfo;
  int indexNum = 0;
};

}  // namespace sprout
