#pragma once
// Queues that run the steps to download and unpack packages.
#include <functional>

#include "resources/queues/DownloadStep.h"
#include "resources/queues/FileStep.h"
#include "resources/queues/UnzipStep.h"

namespace sprout {

// A queue for a screen that waits until the packages are ready. Its steps show the progress panel. The
// panel's cancel button stops the queue. If the queue fails, the screen must show the error message, unless
// the message is empty.
class LevelQueue : public StepQueue {
 public:
  LevelQueue();
  // The queue doesn't use `LevelId` and `PositionId`. The code that owns the queue can store two numbers in
  // them.
  int LevelId = 0, PositionId = 0;

 protected:
  explicit LevelQueue(std::string_view stopEvent);
  void OnEnd() override;

 private:
  Subscription stops;
};

// A queue that shows nothing itself. Its events pass the number of the level. If a step ends immediately,
// StepCompleted is called before StepBegan.
class BatchQueue : public StepQueue {
 public:
  BatchQueue();
  int LevelId = 0;
  Event<int> OnQueueComplete;
  // Raised when a step has failed, with the level's number and the error message.
  Event<int, std::string> OnQueueQuit;
  // Raised when the queue was stopped from outside, with the level's number and an empty text.
  Event<int, std::string> OnQueueStop;

 protected:
  void OnStop() override { OnQueueStop.Raise(LevelId, {}); }
};

enum class BatchItemStatus { Begin, InProgress, Complete };

// A queue for the card of a level, which shows the progress itself. `OnUpdateStatus` reports when a step
// begins, works and ends.
class BatchDownloadQueue : public BatchQueue {
 public:
  Event<int, QueueItemType, BatchItemStatus> OnUpdateStatus;
  Event<> OnSlow;  // raised when the server answers slowly

  void AddItem(std::shared_ptr<PackageStep> step) {
    step->OnInProgress.Add([this, step = step.get()] { Tell(*step, BatchItemStatus::InProgress); });
    step->OnSlow.Add([this] { OnSlow.Raise(); });
    AddStep(std::move(step));
  }

 protected:
  void StepBegan(QueueStep& step) override { Tell(step, BatchItemStatus::Begin); }
  void StepCompleted(QueueStep& step) override { Tell(step, BatchItemStatus::Complete); }

 private:
  void Tell(QueueStep& step, BatchItemStatus status) {
    OnUpdateStatus.Raise(LevelId, static_cast<PackageStep&>(step).ItemType, status);
  }
};

}  // namespace sprout
