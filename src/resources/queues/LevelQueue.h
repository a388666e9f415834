#pragma once
// Queues of steps that bring packages to this device.
#include <functional>

#include "resources/queues/DownloadStep.h"
#include "resources/queues/FileStep.h"
#include "resources/queues/UnzipStep.h"

namespace sprout {

// For a screen that waits: the steps show the progress panel, which closes at the end and whose button stops
// the queue. The owner shows why it quit, unless the message is empty.
class LevelQueue : public StepQueue {
 public:
  LevelQueue();
  int LevelId = 0, PositionId = 0;  // for its owner

 protected:
  explicit LevelQueue(std::string_view stopEvent);
  void Ended() override;

 private:
  Subscription stops;
};
using EnglishLevelQueue = LevelQueue;

// Shows nothing; its callbacks carry the level. A step that is done at once is complete before it has begun.
class BatchQueue : public StepQueue {
 public:
  BatchQueue();
  int LevelId = 0;
  Event<int> OnQueueComplete;
  Event<int, std::string> OnQueueQuit;  // a step failed
  Event<int, std::string> OnQueueStop;  // the owner stopped it; the text is empty

 protected:
  void Stopped() override { OnQueueStop.Raise(LevelId, {}); }
};

// Tells its owner each of the stages that `Status` has.
template <class Status>
class StagedQueue : public BatchQueue {
 public:
  Event<int, BatchItemType, Status> OnUpdateStatus;

  void AddItem(std::shared_ptr<IBatchDownloadItem> step) {
    if constexpr (requires { Status::InProgress; })
      step->OnInProgress.Add([this, step = step.get()] { Tell(*step, Status::InProgress); });
    AddStep(std::move(step));
  }

 protected:
  void StepBegan(QueueStep& step) override { Tell(step, Status::Begin); }
  void StepCompleted(QueueStep& step) override { Tell(step, Status::Complete); }

 private:
  void Tell(QueueStep& step, Status status) {
    OnUpdateStatus.Raise(LevelId, static_cast<PackageStep&>(step).ItemType, status);
  }
};

enum class BatchItemStatus { Begin, InProgress, Complete };
enum class EnglishBatchItemStatus { Begin, Complete };
class BatchDownloadQueue : public StagedQueue<BatchItemStatus> {};
class EnglishBatchDownloadQueue : public StagedQueue<EnglishBatchItemStatus> {};

}  // namespace sprout
