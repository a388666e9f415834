/*
 * Delivers the categories and videos from the stored lists or, if needed, from the server. Both
 * services go through Provide, which calls back at once with a stored list, or later with a
 * downloaded one. They share the flag isLoadMathVideo, which is set here after videos have been
 * delivered; until it is 1, categories are requested again even if they are stored.
 */
#include "math/videos/MathKnowledge.h"

#include "math/MathState.h"
#include "platform/AppConst.h"
#include "ui/Say.h"

namespace sprout {

using namespace JsonDataConverter;

void MathKnowledgeDal::GetCategoryList(ListCallback<MathKnowCategoryInfo> callback) {
  MathNetworkService().CallAPI(MathAppConst::ApiHost + "v1/video/category", Typed(callback));
}
void MathKnowledgeDal::GetVideoList(ListCallback<MathKnowVideoListInfo> callback) {
  MathNetworkService().CallAPI(MathAppConst::ApiHost + "v1/video/list", Typed(callback));
}

// The callback must not be empty, because it is called without a test. It may run before Provide
// returns, so callers must finish their own preparations first.
template <class Service, class Record>
static void Provide(void (*fetch)(ListCallback<Record>), bool isShowMsg, KnowListCallback<Record> callback) {
  const auto& stored = Service::getInstance().GetList();
  if (!stored.empty() && ApplicationUtil::isLoadMathVideo == 1) return callback(&stored);
  if (isShowMsg) ShowLoading("正在获取数据...");
  fetch([=](const ApiModelListInfo<Record>& list) {
    // Storing comes before the check of the sub-app, so a finished download is kept even if the
    // callback no longer runs.
    if (list) Service::getInstance().SetList(list.Data);
    // The child has left the mathematics sub-app meanwhile, so no message is shown.
    if (LevelSceneHelper::appType != AppType::Math) return;
    if (isShowMsg) HideLoading();
    if (!list && isShowMsg) ShowMsg(list.ErrMsg);
    callback(list ? &list.Data : nullptr);
  });
}

MathKnowCategoryService::MathKnowCategoryService()
    : PicturedListService(AppType::Math, MathAppConst::KnowCategoryModuleName, "KnowCategory") {}

void MathKnowCategoryService::GetCategoryListData(bool isShowMsg,
                                                  KnowListCallback<MathKnowCategoryInfo> callback) {
  // Calling an empty std::function throws an exception, so a missing callback is replaced by one
  // that does nothing.
  if (!callback) callback = [](auto*) {};
  Provide<MathKnowCategoryService>(MathKnowledgeDal::GetCategoryList, isShowMsg, callback);
}

MathKnowVideoListService::MathKnowVideoListService()
    : PicturedListService(AppType::Math, MathAppConst::KnowVideoModuleName, "KnowVideoList") {}

void MathKnowVideoListService::GetKnowVideoListData(int categoryId, bool isShowMsg,
                                                    KnowListCallback<MathKnowVideoListInfo> callback) {
  const KnowListCallback<MathKnowVideoListInfo> choose = [=](const Videos* all) {
    // The filtered list exists only during the callback, so a receiver that needs it longer must
    // copy it. A category without videos gives an empty list, whereas a failed request gives null.
    const Videos chosen = all ? KnowVideoListForCategory(categoryId, *all) : Videos();
    if (callback) callback(all ? &chosen : nullptr);
    if (all) ApplicationUtil::isLoadMathVideo = 1;
  };
  Provide<MathKnowVideoListService>(MathKnowledgeDal::GetVideoList, isShowMsg, choose);
}

MathKnowVideoListService::Videos MathKnowVideoListService::KnowVideoListForCategory(int categoryId,
                                                                                    Videos list) {
  // Works on a copy, so the stored list keeps all categories. For category 2, videos of the
  // categories 1, 2, 3, 2 leave the second and fourth, in that order.
  std::erase_if(list, [&](const auto& video) { return video.CategoryId != categoryId; });
  return list;
}

void PrefetchKnowledge() {
  MathKnowCategoryService::getInstance().GetCategoryListData(false);
  // The category 0 has no effect on what is stored: the whole list is saved before it is filtered,
  // and without a callback the filtered part is dropped.
  MathKnowVideoListService::getInstance().GetKnowVideoListData(0, false);
}

DESCRIBE(MathKnowCategoryInfo, Base(ListItemInfo), ReplyField(CategoryId, category_id),
         ReplyField(Name, name));
DESCRIBE(MathKnowVideoListInfo, Base(ListItemInfo), ReplyField(CategoryId, category_id),
         ReplyField(Name, name), ReplyField(Image, image), ReplyField(Video, video));

}  // namespace sprout
