#pragma once
// The lists of knowledge videos and their categories. Each is downloaded once per run of the application.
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
void GetVideoList(ListCallback<MathKnowVideoListInfo> callback);  // the videos of all categories
}  // namespace MathKnowledgeDal

// Receives a list, or null if the request has failed. With `isShowMsg`, a loading box and error messages
// are shown.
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

void PrefetchKnowledge();  // downloads both lists without showing messages

}  // namespace sprout
