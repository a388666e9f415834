#include "math/packages/MathLevelListInfoService.h"

#include "platform/AppConst.h"

namespace sprout {

void MathMainDal::GetLevelCategory(ListCallback<LevelCategoryInfo> callback) {
  FetchList(MathNetworkService(), MathAppConst::ApiHost + "v1/scene/category", std::move(callback));
}

void MathMainDal::GetLevelList(ListCallback<MathLevelListInfo> callback) {
  FetchList(MathNetworkService(), MathAppConst::ApiHost + "v1/scene/list", std::move(callback));
}

}  // namespace sprout
