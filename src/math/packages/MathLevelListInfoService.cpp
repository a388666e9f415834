#include "math/packages/MathLevelListInfoService.h"

#include "math/packages/MathLists.h"
#include "platform/AppConst.h"

namespace sprout {

void MathLevelListInfoService::Refresh(std::function<void(bool)> then, bool inAnyCase) {
  MathLists::Refresh<MathLevelListInfo>(
      &MathCacheTimeInfo::SceneTime, inAnyCase || GetList().empty(), MathMainDal::GetLevelList,
      [](const auto& list) { getInstance().SetList(list); }, std::move(then));
}

void MathLevelCategoryService::Refresh(std::function<void(bool)> then) {
  auto store = [](const auto& list) {
    if (!list.empty()) getInstance().SetList(list);
  };
  MathLists::Refresh<LevelCategoryInfo>(&MathCacheTimeInfo::SceneCategoryTime, GetList().empty(),
                                        MathMainDal::GetLevelCategory, store, std::move(then));
}

void MathMainDal::GetLevelCategory(ListCallback<LevelCategoryInfo> callback) {
  FetchList(MathNetworkService(), MathAppConst::ApiHost + "v1/scene/category", std::move(callback));
}

void MathMainDal::GetLevelList(ListCallback<MathLevelListInfo> callback) {
  FetchList(MathNetworkService(), MathAppConst::ApiHost + "v1/scene/list", std::move(callback));
}

}  // namespace sprout
