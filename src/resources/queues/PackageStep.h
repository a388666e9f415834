#pragma once
// The base of the steps that get a package ready: download, unpack, check its files. Steps never show errors;
// the owner of the queue does.
#include <memory>
#include <string>

#include "platform/StepQueue.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

enum class QueueItemType { Download, UnZip, LoadRes, FileExist };

// The queues of all sub-apps use these steps.
class PackageStep : public QueueStep {
 public:
  PackageStep(QueueItemType type, std::shared_ptr<PackageRecord> res, bool canSkin)
      : QueueStep(canSkin), ItemType(type), resInfo(std::move(res)) {}

  const QueueItemType ItemType;
  std::shared_ptr<PackageRecord> resInfo;  // a record of the list that owns it; the step updates its state
  Action ActionSaveConfig;                 // saves the list that owns the package's record
  bool IsBackground = false;               // if true, the step shows nothing and asks nothing
  Event<> OnInProgress;                    // raised when the long part of the work begins
  Event<> OnSlow;                          // raised when the server is slow

  void SaveConfig() const {
    if (ActionSaveConfig) ActionSaveConfig();
  }

 protected:
  // Returns a shared pointer, which keeps the step alive during its own callbacks.
  template <class T>
  static std::shared_ptr<T> Keep(T* step) {
    return std::static_pointer_cast<T>(step->shared_from_this());
  }
  // If the disk is full, the step fails for good and returns the message for that; otherwise the text is
  // empty.
  std::string FullDisk(const Error& error);
};

}  // namespace sprout
