#pragma once
// The base class for the steps of a queue that get a package ready: they download it, unpack it, or check its
// files. Steps never show error messages; the code that owns the queue does.
#include <memory>
#include <string>

#include "platform/StepQueue.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

enum class QueueItemType { Download, UnZip, LoadRes, FileExist };

// One step for one package. The queues of all sub-apps use this class.
class PackageStep : public QueueStep {
 public:
  PackageStep(QueueItemType type, std::shared_ptr<PackageRecord> res, bool canSkin)
      : QueueStep(canSkin), ItemType(type), resInfo(std::move(res)) {}

  const QueueItemType ItemType;
  // The package's record in its list; the step updates the download state there.
  std::shared_ptr<PackageRecord> resInfo;
  Action ActionSaveConfig;    // saves the list that contains the record `resInfo`
  bool IsBackground = false;  // if true, the step shows nothing and never asks an adult
  Event<> OnInProgress;       // raised when the actual work begins, such as unpacking
  Event<> OnSlow;             // raised when the server answers slowly

  void SaveConfig() const {
    if (ActionSaveConfig) ActionSaveConfig();
  }

 protected:
  // Returns a shared pointer to the step. Callbacks hold it, so that the step isn't destroyed while they are
  // waiting.
  template <class T>
  static std::shared_ptr<T> Keep(T* step) {
    return std::static_pointer_cast<T>(step->shared_from_this());
  }
  // Returns the message for a full disk, and an empty text for any other error. If the disk is full, the
  // queue ends here even if it could skip this step.
  std::string FullDisk(const Error& error);
};

}  // namespace sprout
