#pragma once
// Downloads the next levels in the background while the child plays a lesson. The levels are downloaded one
// after another, and nothing is shown to the user. A screen that opens a level must call StopDownload first.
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
  void StopDownload();  // stops the running download and forgets the waiting ones
  bool IsDownloading = false;
  // Returns the number of levels that still have to be downloaded, including the running one.
  size_t Waiting() const { return downloadList.size(); }

 protected:
  // Returns the queue that downloads a level. If nothing is missing, the result is null.
  virtual std::shared_ptr<BatchQueue> QueueFor(int levelId) const = 0;
  // Creates a queue whose steps show nothing and send no error reports.
  static std::shared_ptr<BatchQueue> SilentQueueOf(const std::vector<NeededPackage>& packages);

 private:
  void RunNext();
  // The download queues of the levels; the first one is running, the others are waiting.
  std::vector<std::shared_ptr<BatchQueue>> downloadList;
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
