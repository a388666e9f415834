#pragma once
// A step of a queue that checks whether a file exists which the next screen needs. If the file is missing,
// its package must be downloaded again.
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
  // `itemName` names the file in error messages for the user, for example "the book".
  const std::string checkFile, itemName;
};

// The file check for a LevelQueue.
using FileExistQueueItem = FileStep;

// The file check for a BatchDownloadQueue. Its error message doesn't ask the user to try again.
class CardFileStep : public FileStep {
 public:
  using FileStep::FileStep;

 protected:
  std::string MissingText() const override { return "未找到" + itemName; }
};
// The file check for the levels of the literacy sub-app. For built-in levels it always succeeds.
class BatchFileExistItem : public CardFileStep {
 public:
  using CardFileStep::CardFileStep;

 protected:
  bool IsAlwaysThere() const override;
};

}  // namespace sprout
