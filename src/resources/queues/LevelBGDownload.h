#pragma once
// Fetches the next level while one is being played: a queue for each level, one after the other, without a
// word to the child. Screens that open a level stop it first.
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
  void StopDownload();  // and forgets them all
  bool IsDownloading = false;
  size_t Waiting() const { return downloadList.size(); }  // the running one included

 protected:
  virtual std::shared_ptr<BatchQueue> QueueFor(int levelId) const = 0;  // none when nothing is to be done
  static std::shared_ptr<BatchQueue> SilentQueueOf(
      const std::vector<NeededPackage>& packages);  // sends no reports

 private:
  void RunNext();
  std::vector<std::shared_ptr<BatchQueue>> downloadList;  // the first one runs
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
