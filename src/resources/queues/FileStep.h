#pragma once
// Makes sure that a file is there without which a screen cannot open. When it is missing, the package has to
// be fetched again.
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
  const std::string checkFile, itemName;  // the name is for people
};

// A step of a LevelQueue.
using FileExistQueueItem = FileStep;

// A step of a BatchDownloadQueue.
class CardFileStep : public FileStep {
 public:
  using FileStep::FileStep;

 protected:
  std::string MissingText() const override { return "未找到" + itemName; }
};
// Literacy's. The records of the first levels always pass, whatever their module.
class BatchFileExistItem : public CardFileStep {
 public:
  using CardFileStep::CardFileStep;

 protected:
  bool IsAlwaysThere() const override;
};

}  // namespace sprout
