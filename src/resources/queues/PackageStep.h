#pragma once
// A step of a queue that brings a package to this device: it is downloaded, unpacked, and then looked for.
// Steps never show their failures, the queue's owner does.
#include <memory>
#include <string>

#include "platform/StepQueue.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

enum class QueueItemType { Download, UnZip, LoadRes, FileExist };

// The queues of all sub-apps run the same steps.
class PackageStep : public QueueStep {
 public:
  PackageStep(QueueItemType type, std::shared_ptr<PackageRecord> res, bool canSkin)
      : QueueStep(canSkin), ItemType(type), resInfo(std::move(res)) {}

  const QueueItemType ItemType;
  std::shared_ptr<PackageRecord> resInfo;  // of the list that owns it; the step keeps its state up to date
  Action ActionSaveConfig;                 // saves that list
  bool IsBackground = false;               // nobody is asked and nothing shown
  Event<> OnInProgress;                    // the long part begins
  Event<> OnSlow;                          // the server lets it wait

  void SaveConfig() const {
    if (ActionSaveConfig) ActionSaveConfig();
  }

 protected:
  // Keeps the step through whatever its end sets going, and its own type.
  template <class T>
  static std::shared_ptr<T> Keep(T* step) {
    return std::static_pointer_cast<T>(step->shared_from_this());
  }
  // Fails for good when the disk is full; then the message says so.
  std::string FullDisk(const Error& error);
};

}  // namespace sprout
