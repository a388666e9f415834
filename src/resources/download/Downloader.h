#pragma once
// Downloads packages for list screens, up to five at a time, with progress for each row. The screen then
// checks and unpacks them.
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
  // Adds a package unless it is in the list; its SavePath must be set.
  void Add(std::shared_ptr<PackageRecord> itemInfo);
  void StartDownload();
  void Stop(const std::shared_ptr<PackageRecord>& itemInfo);
  void StopAll(Action actionBack = {});  // stops the downloads of this list without calling their callbacks

  // The callbacks of the current screen, which must remove them when it closes. They receive the module and
  // the item, then the progress (share, loaded and total bytes) or an error message.
  std::function<void(std::string, int, float, int64_t, int64_t)> ProgressCallback;
  std::function<void(std::string, int)> CompleteCallback;
  std::function<void(std::string, int)> SlowCallback;  // called when a stalled download is restarted
  std::function<void(std::string, int, std::string)> ErrorCallback;

 private:
  void DownloadNext();
  void Restart(const std::string& module, int itemId);
  void Error(const std::string& module, int itemId, const std::string& message);
  bool Download(const std::shared_ptr<PackageRecord>& itemInfo);
  // Removes and returns a package.
  std::shared_ptr<PackageRecord> Take(const std::string& module, int itemId);

  std::vector<std::shared_ptr<PackageRecord>> downloadList;
  int queueNum = 0;  // the number of running downloads
  Subscription stalls;
};

class Downloader : public MultiDownloader, public Singleton<Downloader> {};
class EnglishDownloader : public MultiDownloader, public Singleton<EnglishDownloader> {};

}  // namespace sprout
