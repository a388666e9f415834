#include "resources/lists/LevelResService.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "resources/lists/GenericResService.h"
#include "resources/lists/RenamedPackages.h"

namespace sprout {

DESCRIBE(LevelResInfo, Base(ResInfo), Inherited(ResType), Field(GenericId));
DESCRIBE(LevelCatalogueInfo, Base(ListItemInfo), ReplyField(LevelId, scene_id),
         ReplyField(categoryId, category_id), Field(name), Field(image), Field(scene_status));
DESCRIBE(LevelListInfo, Base(LevelCatalogueInfo), ReplyField(wordId, word_id), Number(LevelType));
DESCRIBE(LevelCategoryInfo, Base(ListItemInfo), ReplyField(categoryId, category_id), Field(name),
         Field(audio));
DESCRIBE(LevelInfo, ReplyField(LevelId, scene_id), Field(CategoryId), ReplyField(LevelName, name));

using namespace JsonDataConverter;

namespace {

bool IsInBundle(int levelId) { return levelId <= AppConst::InBundleLevel; }

// The built-in levels stay as they are; all others have to be fetched again.
void TakeLevel(LevelResInfo& local, const LevelResInfo& server) {
  local.ResType = server.ResType;
  if (IsInBundle(server.LevelId)) {
    local.IsUnZiped = true;
    local.DownloadStatus = DownloadStatus::DownloadComplete;
    local.LocalVersion = "1.0";
    if (server.LevelId >= 2) local.GenericId = server.GenericId;
    return;
  }
  local.LocalVersion = "0";
  local.GenericId = server.GenericId;
  ForgetIfRenamed(local, server);
}

void Forget(int levelId) {
  if (IsInBundle(levelId)) return;
  for (auto&& record : LevelResService::getInstance().GetList()) {
    if (record->LevelId != levelId) continue;
    record->Forget();
    record->IsNoBgDownload = true;
  }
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
    LogInfo("GetResList text ========== {:.200}", reply.text);  // the whole list has a megabyte
    // The worker also lets go of the parsed reply, which takes as long as a frame.
    Work([held = reply]() mutable { return GetModelList<LevelResInfo>(std::exchange(held, {})); }, callback);
  });
}

namespace AppCrashCache {

static std::string m_pathName;
static int m_levelId = 0;

void SetCurrentLevelPath(std::string path, int levelId) {
  m_pathName = std::move(path);
  m_levelId = levelId;
}
const std::string& Path() { return m_pathName; }
void CheckFile() {
  Forget(m_levelId);
  // What it shares with other levels may be the damaged part.
  for (auto&& record : LevelResService::getInstance().GetList())
    if (record->LevelId == m_levelId && record->GenericId > 0)
      if (auto shared = GenericResService::getInstance().GetResInfo(record->GenericId)) shared->Forget();
  moudle = Moudle::None;
}

}  // namespace AppCrashCache

Task ApplicationUtil::DelChineseLevel(int levelId) {
  const std::string itemPath = LevelResService::getInstance().GetItemPath(levelId);
  if (Folders::IsBuiltIn(itemPath) || !FolderExists(itemPath)) {
    LogInfo("itemPath 文件不存在 = {}", itemPath);
  } else {
    Awaited<bool> ended;
    Work([itemPath] { return Delete(itemPath); },
         [itemPath, levelId, ended](Result<void> gone) {
           ended(true);
           if (!gone) return LogError("删除资源文件夹失败，Path={}: {}", itemPath, gone.error().detail);
           Forget(levelId);
           LevelResService::getInstance().SaveConfig();
           LogInfo("DelChineseLevel 文件删除 = {}", itemPath);
         });
    co_await ended;
  }
  co_await Seconds{0.02};
}

void LevelListInfo::JsonMap(const Value& data) {
  Conversion<LevelListInfo>::From(data, *this, &LooseKinds());
  LevelType = GetString(data, "type") == "test" ? sprout::LevelType::Exam : sprout::LevelType::Study;
}

}  // namespace sprout
