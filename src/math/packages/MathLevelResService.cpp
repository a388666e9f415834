#include "math/packages/MathLevelResService.h"

#include "math/packages/MathLists.h"
#include "platform/AppConst.h"

namespace sprout {

DESCRIBE(MathLevelResInfo, Base(MathResInfo), Inherited(ResType));

MathLevelResService::MathLevelResService() : LevelPackageList(MathAppConst::LevelModuleName) {}

std::vector<NeededPackage> MathLevelResService::PackagesOf(int levelId) {
  std::vector<NeededPackage> packages;
  if (auto film = GetResInfo(levelId, LevelResType::Video))
    packages.push_back({*this, film, "Video", GetVideoPath(levelId)});
  if (auto game = GetResInfo(levelId, LevelResType::Game))
    packages.push_back({*this, game, "Game", GetGamePath(levelId)});
  return packages;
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
