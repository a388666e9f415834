#include "resources/lists/AppCrashCache.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "platform/AppConst.h"
#include "resources/lists/GenericResService.h"
#include "resources/lists/LevelResService.h"

namespace sprout {

static void Forget(int levelId) {
  if (levelId <= AppConst::InBundleLevel) return;
  for (auto&& record : LevelResService::getInstance().GetList()) {
    if (record->LevelId != levelId) continue;
    record->Forget();
    record->IsNoBgDownload = true;
  }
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
  // A package that several levels share is also downloaded again, because it may be the damaged one.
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

}  // namespace sprout
