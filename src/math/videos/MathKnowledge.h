#pragma once
// The list of knowledge videos and the list of their categories. Each is downloaded once, and again after the
// next start of the application.
#include "resources/lists/ListRequest.h"
#include "resources/lists/PicturedListService.h"

namespace sprout {

struct MathKnowCategoryInfo : ListItemInfo {
  int CategoryId = 0;
  std::string Name;
};

struct MathKnowVideoListInfo : ListItemInfo {
  int CategoryId = 0;
  std::string Name, Image, Video;
};

namespace MathKnowledgeDal {
void GetCategoryList(ListCallback<MathKnowCategoryInfo> callback);
// Requests the list of the videos of all categories.
void GetVideoList(ListCallback<MathKnowVideoListInfo> callback);
}  // namespace MathKnowledgeDal

// Receives a list of videos or categories; null if the request has failed. In the functions below,
// `isShowMsg` shows a loading sign and error messages.
template <class Record>
using KnowListCallback = std::function<void(const std::vector<Record>*)>;

class MathKnowCategoryService : public PicturedListService<MathKnowCategoryInfo>,
                                public Singleton<MathKnowCategoryService> {
 public:
  MathKnowCategoryService();
  void GetCategoryListData(bool isShowMsg, KnowListCallback<MathKnowCategoryInfo> callback = {});
};

class MathKnowVideoListService : public PicturedListService<MathKnowVideoListInfo>,
                                 public Singleton<MathKnowVideoListService> {
 public:
  using Videos = std::vector<MathKnowVideoListInfo>;
  MathKnowVideoListService();
  void GetKnowVideoListData(int categoryId, bool isShowMsg,
                            KnowListCallback<MathKnowVideoListInfo> callback = {});
  static Videos KnowVideoListForCategory(int categoryId, Videos list);
};

// Downloads the lists of videos and categories in the background, without showing messages.
void PrefetchKnowledge();

}  // namespace sprout
