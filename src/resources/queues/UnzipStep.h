#pragma once
// Turns a downloaded package into the module's folder. A newer package takes the place of the old folder only
// once it is complete; until then the old one stays in use.
#include <set>

#include "resources/queues/PackageStep.h"

namespace sprout {

class UnzipStep : public PackageStep {
 public:
  UnzipStep(std::shared_ptr<PackageRecord> res, bool canSkin, std::string zipFilePath, std::string itemPath);
  ~UnzipStep() override;
  void Begin() override;  // what is being unpacked when the queue stops still gets there

 protected:
  virtual void ShowPanel() {}
  virtual void Save() { SaveConfig(); }

 private:
  void Settle(bool isUpdate);
  void Unpack(bool isUpdate);
  void OnUnpacked(const Result<void>& unpacked);
  void Release();
  const std::string zipFilePath, itemPath;
  std::optional<std::multiset<std::string>::iterator> need;  // until it is unpacked, the file stays
};

// A step of a LevelQueue; it shows the panel. Without texts of its own it names the package.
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

// A step of a BatchDownloadQueue.
using BatchUnZipItem = UnzipStep;

}  // namespace sprout
