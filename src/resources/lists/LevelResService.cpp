#include "resources/lists/LevelResService.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "resources/lists/AppCrashCache.h"

namespace sprout {

DESCRIBE(LevelResInfo, Base(ResInfo), Inherited(ResType), Field(GenericId));

using namespace JsonDataConverter;

namespace {

bool IsInBundle(int levelId) { return levelId <= AppConst::InBundleLevel; }

// Updates the stored record of a package with the server's data. The packages of built-in levels always count
// as complete.
void TakeLevel(LevelResInfo& local, const LevelResInfo& server) {
  local.ResType = server.ResType;
  if (IsInBundle(server.LevelId)) {
    local.IsUnZiped = true;
    local.DownloadStatus = DownloadStatus::DownloadComplete;
    local.LocalVersion = "1.0";
    if (server.LevelId >= 2) local.GenericId = server.GenericId;
    return;
  }
  if (local.LocalVersion.empty()) local.LocalVersion = "0";
  local.GenericId = server.GenericId;
}

}  // namespace

void LevelResInfo::JsonMap(const Value& data) {
  LevelPackageRecord::JsonMap(data);
  GenericId = GetInt(data, "library_id");
}

LevelResService::LevelResService() : LevelPackageList(AppType::Chinese, AppConst::LevelModuleName) {}

void LevelResService::UpdateList(const std::vector<LevelResInfo>& apiLevelList) {
  ResService::UpdateList(apiLevelList, TakeLevel);
}

bool LevelResService::IsBuiltIn(const PackageRecord& record) const { return IsInBundle(record.LevelId); }

std::shared_ptr<LevelResInfo> LevelResService::GetResInfo(int levelId, LevelResType resType) {
  if (auto listed = LevelPackageList::GetResInfo(levelId, resType)) return listed;
  if (!IsInBundle(levelId)) return nullptr;
  auto builtIn = std::make_shared<LevelResInfo>();
  builtIn->LevelId = 1;
  builtIn->ResId = "0";
  builtIn->Version = builtIn->LocalVersion = "1.0";
  builtIn->ResType = resType;
  builtIn->DownloadStatus = DownloadStatus::DownloadComplete;
  builtIn->IsUnZiped = true;
  return builtIn;
}

void LevelResService::RequestResList() { Refresh<LevelResService>({}, AlwaysOnKestrom()); }

std::string LevelResService::GetItemPath(int itemId) const {
  if (IsInBundle(itemId) && LevelSceneHelper::appType == AppType::Chinese)
    return fmt::format("{}/Res/{}/Item{}/", Folders::BuiltIn(), ModuleName, itemId);
  std::string path = LevelPackageList::GetItemPath(itemId);
  AppCrashCache::SetCurrentLevelPath(path, itemId);
  return path;
}

void LevelDal::GetResList(ListCallback<LevelResInfo> callback) {
  ChineseNetworkService().CallAPI(AppConst::ApiHost + "v1/res-new/package", [callback](
                                                                                const ApiReply& reply) {
    // Only the beginning of the reply is logged, because the whole list is about a megabyte long.
    LogInfo("GetResList text ========== {:.200}", reply.text);
    // The worker converts the reply and also frees its memory, because freeing it takes as long as a frame.
    Work([held = reply]() mutable { return GetModelList<LevelResInfo>(std::exchange(held, {})); }, callback);
  });
}

}  // namespace sprout
