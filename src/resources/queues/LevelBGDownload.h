#pragma once
// Downloads the next levels in the background during a lesson: one queue for each level, one after another,
// without any messages. Screens that open a level must stop it first.
#include <memory>
#include <vector>

#include "platform/Singleton.h"
#include "resources/queues/LevelQueue.h"
#include "resources/queues/NeededPackages.h"

namespace sprout {

class BackgroundDownload {
 public:
  virtual ~BackgroundDownload() = default;
  void AddItem(int levelId);
  void StartDownload();
  void StopDownload();  // stops the running queue and empties the list
  bool IsDownloading = false;
  size_t Waiting() const { return downloadList.size(); }  // number of queues, including the running one

 protected:
  // Null if there is nothing to download.
  virtual std::shared_ptr<BatchQueue> QueueFor(int levelId) const = 0;
  static std::shared_ptr<BatchQueue> SilentQueueOf(
      const std::vector<NeededPackage>& packages);  // its steps send no error reports

 private:
  void RunNext();
  std::vector<std::shared_ptr<BatchQueue>> downloadList;  // the first queue is the running one
};

class LevelBGDownload : public BackgroundDownload, public Singleton<LevelBGDownload> {
 protected:
  std::shared_ptr<BatchQueue> QueueFor(int levelId) const override;
};

class EnglishLevelBGDownload : public BackgroundDownload, public Singleton<EnglishLevelBGDownload> {
 protected:
  std::shared_ptr<BatchQueue> QueueFor(int levelId) const override;
};

}  // namespace sprout
