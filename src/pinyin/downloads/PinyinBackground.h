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

// Downloads queued packages one after another, without any message. The screens that open lessons stop it
// while they download themselves.
class DownloadLevelServiceSpell : public Singleton<DownloadLevelServiceSpell> {
 public:
  DownloadLevelServiceSpell();
  using Item = std::shared_ptr<LocalLevelResInfo>;
  void AddItem(Item item);     // does nothing if the package is already queued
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
  std::string fetched;  // the address of the running download
  Subscription stalls;
};

class DownloadLevelBehaviour : public Component {
 public:
  void RequestCacheTime();
  void RequestLevelList();
  void RequestLevelResList();
  // starts the background downloads; the lessons' map passes true, which only has an effect the first time
  void BackgroundDownloadRes(bool mainScenLoad);
  void CheckVersion(int curStudyLevel);  // downloads outdated packages again
  void StopBgDownload() { DownloadLevelServiceSpell::getInstance().StopDownload(); }
  void Start() override { RequestCacheTime(); }

 private:
  bool isLoadedForMainScene = false;
};

}  // namespace sprout
