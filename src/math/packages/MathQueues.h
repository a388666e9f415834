#pragma once
// The download queues of the mathematics sub-app and their steps. They only configure the queues that all
// sub-apps share; see docs/packages.md.
#include "resources/download/Downloader.h"
#include "resources/queues/LevelBGDownload.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// Downloads a package for which the child is waiting, and shows a panel with the progress.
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
