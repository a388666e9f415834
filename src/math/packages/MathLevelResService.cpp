#include "math/packages/MathLevelResService.h"

#include "math/packages/MathLists.h"
#include "platform/AppConst.h"

namespace sprout {

DESCRIBE(MathLevelResInfo, Base(MathResInfo), Inherited(ResType));

MathLevelResService::MathLevelResService() : LevelPackageList(MathAppConst::LevelModuleName) {}

std::vector<NeededPackage> MathLevelResService::PackagesOf(int levelId) {
  return sprout::PackagesOf(*this, levelId, {LevelResType::Video, LevelResType::Game});
}

void MathLevelResService::RequestResList() {
  if (MathLists::AreAlwaysFetched()) RequestResList2();
  else RequestResList1();
}

void MathLevelResService::RequestResList1(Action then) {
  if (MathCacheTimeService::getInstance().MustFetch(&MathCacheTimeInfo::ResTime, GetList().empty()))
    RequestResList2(std::move(then));
  else if (then) then();
}

void MathLevelResService::RequestResList2(Action then) {
  MathLists::Refresh<MathLevelResInfo>(
      &MathCacheTimeInfo::ResTime, true, MathLevelDal::GetResList,
      [](const auto& list) { getInstance().UpdateList(list); },
      [then = std::move(then)](bool) {
        if (then) then();
      });
}

void MathLevelDal::GetResList(ListCallback<MathLevelResInfo> callback) {
  FetchList(MathNetworkService(), MathAppConst::ApiHost + "v1/res/package", std::move(callback));
}

}  // namespace sprout
