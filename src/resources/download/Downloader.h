#pragma once
// Fetches packages for list screens, up to five at a time; each row shows its own progress. What has come
// waits for the screen to check and unpack it.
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
  void Add(std::shared_ptr<PackageRecord> itemInfo);  // once; its SavePath must be set
  void StartDownload();
  void Stop(const std::shared_ptr<PackageRecord>& itemInfo);
  void StopAll(Action actionBack = {});  // of its own list; nobody is called back

  // The callbacks of the present screen, which takes them back when it goes: module, item, and then the share
  // with the bytes here and in all, or what went wrong.
  std::function<void(std::string, int, float, int64_t, int64_t)> ProgressCallback;
  std::function<void(std::string, int)> CompleteCallback;
  std::function<void(std::string, int)> SlowCallback;  // it has stalled and begins anew
  std::function<void(std::string, int, std::string)> ErrorCallback;

 private:
  void DownloadNext();
  void Restart(const std::string& module, int itemId);
  void Error(const std::string& module, int itemId, const std::string& message);
  bool Download(const std::shared_ptr<PackageRecord>& itemInfo);
  std::shared_ptr<PackageRecord> Take(const std::string& module, int itemId);  // out of the list

  std::vector<std::shared_ptr<PackageRecord>> downloadList;
  int queueNum = 0;  // running ones
  Subscription stalls;
};

class Downloader : public MultiDownloader, public Singleton<Downloader> {};
class EnglishDownloader : public MultiDownloader, public Singleton<EnglishDownloader> {};

}  // namespace sprout
