#pragma once
// A step of a queue that unpacks a package into its folder. During an update, the old files stay in use until
// all new ones are unpacked.
#include <set>

#include "resources/queues/PackageStep.h"

namespace sprout {

class UnzipStep : public PackageStep {
 public:
  UnzipStep(std::shared_ptr<PackageRecord> res, bool canSkin, std::string zipFilePath, std::string itemPath);
  ~UnzipStep() override;
  void Begin() override;  // unpacks the package; this is finished even if the queue is stopped

 protected:
  virtual void ShowPanel() {}
  virtual void Save() { SaveConfig(); }

 private:
  void Settle(bool isUpdate);
  void Unpack(bool isUpdate);
  void OnUnpacked(const Result<void>& unpacked);
  void Release();
  const std::string zipFilePath, itemPath;
  // This step's entry in the list of package files that are still needed. It prevents the file from being
  // deleted.
  std::optional<std::multiset<std::string>::iterator> need;
};

// The unpacking step for a LevelQueue. It shows the progress panel, by default with the name of the package.
class UnZipResQueueItem : public UnzipStep {
 public:
  UnZipResQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin, std::string zipFilePath,
                    std::string itemPath, std::string progressTitle = {}, std::string progressMsg = {})
      : UnzipStep(std::move(res), canSkin, std::move(zipFilePath), std::move(itemPath)),
        progressTitle(std::move(progressTitle)),
        progressMsg(std::move(progressMsg)) {}

 protected:
  void ShowPanel() override;

 private:
  const std::string progressTitle, progressMsg;
};

// The unpacking step for a BatchDownloadQueue.
using BatchUnZipItem = UnzipStep;

}  // namespace sprout
