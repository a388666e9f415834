#pragma once
// Keeps the pinyin lessons' lists fresh and fetches packages a few lessons ahead of the child.
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "pinyin/downloads/PinyinPackages.h"
#include "platform/Singleton.h"

namespace sprout {

// One package after the other, without a word to the child. The screens that open lessons stop it meanwhile.
class DownloadLevelServiceSpell : public Singleton<DownloadLevelServiceSpell> {
 public:
  DownloadLevelServiceSpell();
  using Item = std::shared_ptr<LocalLevelResInfo>;
  void AddItem(Item item);     // once
  void InsertItem(Item item);  // as the next one
  Item GetCurDownloadItem() const { return downloadList.empty() ? nullptr : downloadList.front(); }
  size_t Waiting() const { return downloadList.size(); }
  void StartDownload();
  void StopDownload();  // what waits goes on waiting
  static std::string GetFilePath(const LocalLevelResInfo& item);
  static bool CheckZipMd5(const std::string& filePath);

  bool IsDownloading = false;

 private:
  void Complete(Item item);
  std::vector<Item> downloadList;
  std::string fetched;  // the address of the running transfer
  Subscription stalls;
};

class DownloadLevelBehaviour : public Component {
 public:
  void RequestCacheTime();
  void RequestLevelList();
  void RequestLevelResList();
  void BackgroundDownloadRes(bool mainScenLoad);  // from the lessons' map, it begins only once
  void CheckVersion(int curStudyLevel);           // outdated packages are fetched again
  void StopBgDownload() { DownloadLevelServiceSpell::getInstance().StopDownload(); }
  void Start() override { RequestCacheTime(); }

 private:
  bool isLoadedForMainScene = false;
};

}  // namespace sprout
