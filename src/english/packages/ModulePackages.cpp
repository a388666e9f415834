#include "english/packages/ModulePackages.h"

#include "platform/AppConst.h"
#include "ui/GameManager.h"

namespace sprout {

// No transfer outlives the run that began it.
ModulePackages::ModulePackages(std::string_view moduleName, EnglishChangeTime changeTime, Request request)
    : ResService(moduleName), changeTime(changeTime), request(request) {
  for (const auto& package : GetList())
    if (package->DownloadStatus == DownloadStatus::Downloading)
      package->DownloadStatus = DownloadStatus::WaitDownload;
}

// A row without an id would be unpacked over the whole module's folder.
void ModulePackages::UpdateList(std::vector<EnglishModuleResInfo> list) {
  std::erase_if(list, [](const auto& row) { return row.LevelId < 1; });
  Load();
  ResService::UpdateList(list);
}

bool ModulePackages::MustFetch() {
  return EnglishCacheTimeService::getInstance().MustFetch(changeTime, IsEmpty());
}

void ModulePackages::Fetch(std::function<void(bool)> then) {
  request([this, then = std::move(then)](ApiModelListInfo<EnglishModuleResInfo> list) {
    // The lists lie in the folder of the sub-app in use, which the child may have left by now.
    const bool isOk = list && LevelSceneHelper::appType == AppType::English;
    if (isOk) {
      EnglishCacheTimeService::getInstance().SetFetched(changeTime);
      UpdateList(std::move(list.Data));
    }
    if (then) then(isOk);
  });
}

void ModulePackages::Forget(int itemId) {
  const auto package = GetResInfo(itemId);
  if (!package) return;
  package->DownloadStatus = DownloadStatus::WaitDownload;
  package->IsUnZiped = false;
  SaveConfig();
}

void ShowQueueFailure(const std::string& message) {
  if (message == EnglishAppConst::NoNetworkAlertMsg) GameManager::Instance().ShowNetworkAlert(message);
  else if (!message.empty()) GameManager::Instance().ShowMsg(message, {}, TextAnchor::MiddleLeft);
}

}  // namespace sprout
