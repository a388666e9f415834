#pragma once
// Fetches the next level while one is being played: a queue for each level, one after the other, without a
// word to the child. Screens that open a level stop it first.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "platform/Singleton.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

class PackageList;

class BackgroundDownload {
 public:
  virtual ~BackgroundDownload() = default;
  void AddItem(int levelId);
  void StartDownload();
  void StopDownload();  // and forgets them all
  bool IsDownloading = false;
  size_t Waiting() const { return downloadList.size(); }  // the running one included

 protected:
  using Steps = std::vector<std::shared_ptr<PackageStep>>;
  virtual bool IsNeeded(int levelId) = 0;
  virtual Steps StepsFor(int levelId) = 0;

  // For one package of a list: its download, unless it is here, and its unpacking into the folder.
  static void AddDownload(Steps& steps, PackageList& list, std::shared_ptr<PackageRecord> package,
                          std::string_view tag);
  static void AddUnzip(Steps& steps, PackageList& list, std::shared_ptr<PackageRecord> package,
                       std::string folder);

 private:
  void RunNext();
  std::vector<std::shared_ptr<BatchDownloadQueue>> downloadList;  // the first one runs
};

class LevelBGDownload : public BackgroundDownload, public Singleton<LevelBGDownload> {
 protected:
  bool IsNeeded(int levelId) override;
  Steps StepsFor(int levelId) override;
};

class EnglishLevelBGDownload : public BackgroundDownload, public Singleton<EnglishLevelBGDownload> {
 protected:
  bool IsNeeded(int) override { return true; }
  Steps StepsFor(int levelId) override;
};

}  // namespace sprout
