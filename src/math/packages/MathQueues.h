#pragma once
// The download queues and steps of mathematics. They only configure the shared ones; see docs/packages.md.
#include "resources/download/Downloader.h"
#include "resources/queues/LevelBGDownload.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// A download that the child waits for, so it shows the progress panel.
class MathDownloadQueueItem : public DownloadStep {
 public:
  MathDownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin);

 protected:
  std::string LevelNumber() const override;  // the level's number in Chinese numerals
};

class MathDownloader : public MultiDownloader, public Singleton<MathDownloader> {};

class MathLevelBGDownload : public BackgroundDownload, public Singleton<MathLevelBGDownload> {
 protected:
  std::shared_ptr<BatchQueue> QueueFor(int levelId) const override;
};

}  // namespace sprout
