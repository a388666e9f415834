#pragma once
// A queue's step that checks whether a file exists that the next screen needs. If it is missing, the package
// must be downloaded again.
#include "resources/queues/PackageStep.h"

namespace sprout {

class FileStep : public PackageStep {
 public:
  FileStep(std::shared_ptr<PackageRecord> res, bool canSkin, std::string checkFile, std::string itemName)
      : PackageStep(QueueItemType::FileExist, std::move(res), canSkin),
        checkFile(std::move(checkFile)),
        itemName(std::move(itemName)) {}
  void Begin() override;

 protected:
  virtual bool IsAlwaysThere() const { return false; }
  virtual std::string MissingText() const { return "未找到" + itemName + "，点击后重新下载"; }
  const std::string checkFile, itemName;  // `itemName` is the name shown to the user
};

// The file check for a LevelQueue.
using FileExistQueueItem = FileStep;

// The file check for a BatchDownloadQueue.
class CardFileStep : public FileStep {
 public:
  using FileStep::FileStep;

 protected:
  std::string MissingText() const override { return "未找到" + itemName; }
};
// The file check for literacy. It always succeeds for the first levels, whatever their module.
class BatchFileExistItem : public CardFileStep {
 public:
  using CardFileStep::CardFileStep;

 protected:
  bool IsAlwaysThere() const override;
};

}  // namespace sprout
