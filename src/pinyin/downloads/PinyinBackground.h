#pragma once
// Keeps the lists of pinyin lessons up to date and downloads packages a few lessons ahead of the child.
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"
#include "pinyin/downloads/PinyinPackages.h"
#include "platform/Singleton.h"

namespace sprout {

// Downloads queued packages in the background, one after another and without any message. Screens that open
// lessons stop these downloads while they download packages themselves.
class DownloadLevelServiceSpell : public Singleton<DownloadLevelServiceSpell> {
 public:
  DownloadLevelServiceSpell();
  using Item = std::shared_ptr<LocalLevelResInfo>;
  void AddItem(Item item);  // adds the package to the end of the queue, unless the queue already contains it
  void InsertItem(Item item);  // puts the package first in the queue
  Item GetCurDownloadItem() const { return downloadList.empty() ? nullptr : downloadList.front(); }
  size_t Waiting() const { return downloadList.size(); }
  void StartDownload();
  void StopDownload();  // stops the running download but keeps the queue
  static std::string GetFilePath(const LocalLevelResInfo& item);
  static bool CheckZipMd5(const std::string& filePath);

  bool IsDownloading = false;

 private:
  void Complete(Item item);
  std::vector<Item> downloadList;
  std::string fetched;  // the URL of the package that is being downloaded
  Subscription stalls;
};

class DownloadLevelBehaviour : public Component {
 public:
  void RequestCacheTime();
  void RequestLevelList();
  void RequestLevelResList();
  // Starts the background downloads. With `mainScenLoad`, only the first call has an effect; the map of the
  // lessons uses this, because it opens many times.
  void BackgroundDownloadRes(bool mainScenLoad);
  void CheckVersion(int curStudyLevel);  // downloads packages again if the server has a newer version
  void StopBgDownload() { DownloadLevelServiceSpell::getInstance().StopDownload(); }
  void Start() override { RequestCacheTime(); }

 private:
  bool isLoadedForMainScene = false;
};

}  // namespace sprout
