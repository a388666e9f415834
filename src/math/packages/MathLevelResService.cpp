#include "math/packages/MathLevelResService.h"

#include "math/packages/MathLists.h"
#include "platform/AppConst.h"

namespace sprout {

DESCRIBE(MathLevelResInfo, Base(MathResInfo), Field(ResType));

void MathLevelResInfo::JsonMap(const Value& data) {
  using namespace JsonDataConverter;
  MathResInfo::JsonMap(data);
  ResId = GetString(data, "res_id");
  LevelId = GetInt(data, "scene_id");
  ResType = GetString(data, "type") == "video" ? LevelResType::Video : LevelResType::Game;
}

MathLevelResService::MathLevelResService() : ResService(MathAppConst::LevelModuleName) {}

void MathLevelResService::UpdateList(const std::vector<MathLevelResInfo>& apiList) {
  Load();
  ResService::UpdateList(apiList, [](auto& local, const auto& server) {
    local.ResType = server.ResType;
    local.LocalVersion = "0";
    local.DownloadStatus = DownloadStatus::WaitDownload;
  });
}

std::shared_ptr<MathLevelResInfo> MathLevelResService::GetResInfo(int levelId, LevelResType resType) {
  for (auto& record : OfLevel(levelId))
    if (auto level = std::static_pointer_cast<MathLevelResInfo>(record); level->ResType == resType)
      return level;
  return nullptr;
}

std::vector<NeededPackage> MathLevelResService::PackagesOf(int levelId) {
  std::vector<NeededPackage> packages;
  if (auto film = GetResInfo(levelId, LevelResType::Video))
    packages.push_back({*this, film, "Video", GetVideoPath(levelId)});
  if (auto game = GetResInfo(levelId, LevelResType::Game))
    packages.push_back({*this, game, "Game", GetGamePath(levelId)});
  return packages;
}

void MathLevelResService::FetchAgain(int levelId, LevelResType resType) {
  auto package = GetResInfo(levelId, resType);
  if (!package) return;
  package->DownloadStatus = DownloadStatus::WaitDownload;
  package->IsUnZiped = false;
  SaveConfig();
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

std::string MathLevelResService::GetItemPath(int itemId) const {
  return fmt::format("{}Item{}/", GetModulePath(), itemId);
}

void MathLevelDal::GetResList(ListCallback<MathLevelResInfo> callback) {
  FetchList(MathNetworkService(), MathAppConst::ApiHost + "v1/res/package", std::move(callback));
}

}  // namespace sprout
