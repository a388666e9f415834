#include "math/packages/MathLevelListInfoService.h"

#include "platform/AppConst.h"

namespace sprout {

void MathMainDal::GetLevelCategory(ListCallback<LevelCategoryInfo> callback) {
  MathNetworkService().CallAPI(MathAppConst::ApiHost + "v1/scene/category", Typed(std::move(callback)));
}

void MathMainDal::GetLevelList(ListCallback<MathLevelListInfo> callback) {
  MathNetworkService().CallAPI(MathAppConst::ApiHost + "v1/scene/list", Typed(std::move(callback)));
}

}  // namespace sprout
