#pragma once
// Downloads the packages of a screen with a list, up to five at a time. The screen shows the progress of each
// package, and it checks and unpacks the downloaded files.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "engine/core/Frame.h"
#include "platform/Singleton.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

class MultiDownloader {
 public:
  MultiDownloader();
  // Adds a package to the list of downloads, unless it is already there. Its `SavePath` must be set.
  void Add(std::shared_ptr<PackageRecord> itemInfo);
  void StartDownload();
  void Stop(const std::shared_ptr<PackageRecord>& itemInfo);
  void StopAll(Action actionBack = {});  // stops all downloads of this list; their callbacks are not called

  // Callbacks for the screen that is open. The screen must remove them when it closes. Each receives the name
  // of the module and the number of the item. ProgressCallback also receives the downloaded share, the loaded
  // bytes and the total bytes; ErrorCallback receives an error message.
  std::function<void(std::string, int, float, int64_t, int64_t)> ProgressCallback;
  std::function<void(std::string, int)> CompleteCallback;
  std::function<void(std::string, int)> SlowCallback;  // called when a stalled download is restarted
  std::function<void(std::string, int, std::string)> ErrorCallback;

 private:
  void DownloadNext();
  void Restart(const std::string& module, int itemId);
  void Error(const std::string& module, int itemId, const std::string& message);
  bool Download(const std::shared_ptr<PackageRecord>& itemInfo);
  // Removes a package from the list of downloads and returns it.
  std::shared_ptr<PackageRecord> Take(const std::string& module, int itemId);

  std::vector<std::shared_ptr<PackageRecord>> downloadList;
  int queueNum = 0;  // the number of running downloads
  Subscription stalls;
};

class Downloader : public MultiDownloader, public Singleton<Downloader> {};
class EnglishDownloader : public MultiDownloader, public Singleton<EnglishDownloader> {};

}  // namespace sprout
