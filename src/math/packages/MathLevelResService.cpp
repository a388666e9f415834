#include "math/packages/MathLevelResService.h"

#include "platform/AppConst.h"

namespace sprout {

DESCRIBE(MathLevelResInfo, Base(MathResInfo), Inherited(ResType));

MathLevelResService::MathLevelResService() : LevelPackageList(AppType::Math, MathAppConst::LevelModuleName) {}

std::vector<NeededPackage> MathLevelResService::PackagesOf(int levelId) {
  return sprout::PackagesOf(*this, levelId, {LevelResType::Video, LevelResType::Game});
}

void MathLevelResService::RequestResList() { Refresh<MathLevelResService>({}, AlwaysOnKestrom()); }
void MathLevelResService::RequestResList1() { Refresh<MathLevelResService>(); }
void MathLevelResService::RequestResList2() { Refresh<MathLevelResService>({}, Refetch::Always); }

void MathLevelDal::GetResList(ListCallback<MathLevelResInfo> callback) {
  MathNetworkService().CallAPI(MathAppConst::ApiHost + "v1/res/package", Typed(std::move(callback)));
}

}  // namespace sprout
