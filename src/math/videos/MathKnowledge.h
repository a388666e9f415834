#pragma once
// The lists of the knowledge videos. They are fetched once in a run.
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
void GetVideoList(ListCallback<MathKnowVideoListInfo> callback);  // of all categories
}  // namespace MathKnowledgeDal

// Gets none when the request has failed. With `isShowMsg`, waiting and failure are shown.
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

void PrefetchKnowledge();  // both lists, silently

}  // namespace sprout
