#pragma once
// The queues, steps and downloaders of mathematics. They are the shared ones; see docs/packages.md.
#include "resources/download/Downloader.h"
#include "resources/queues/LevelBGDownload.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// For a screen that waits: these steps show the progress panel.
using MathLevelQueue = LevelQueue;
using MathItemCompleteHandler = ItemCompleteHandler;
using MathFileExistQueueItem = FileStep;
class MathDownloadQueueItem : public DownloadStep {
 public:
  MathDownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin);

 protected:
  std::string LevelNumber() const override;  // in Chinese numerals
};

// For a level's card, which shows the progress itself. As in English, failures are not reported to the
// server.
using MathBatchDownloadQueue = EnglishBatchDownloadQueue;
using MathBatchItemType = BatchItemType;
using MathBatchItemStatus = EnglishBatchItemStatus;
using MathBatchItemHandler = BatchItemHandler;
using MathIBatchDownloadItem = PackageStep;
using MathBatchDownloadItem = EnglishBatchDownloadItem;
using MathBatchUnZipItem = UnzipStep;
using MathBatchFileExistItem = EnglishBatchFileExistItem;

class MathDownloader : public MultiDownloader, public Singleton<MathDownloader> {};

class MathLevelBGDownload : public BackgroundDownload, public Singleton<MathLevelBGDownload> {
 protected:
  std::shared_ptr<BatchQueue> QueueFor(int levelId) const override;
};

}  // namespace sprout
