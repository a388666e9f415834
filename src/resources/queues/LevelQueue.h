#pragma once
// Queues of steps that download and unpack packages.
#include <functional>

#include "resources/queues/DownloadStep.h"
#include "resources/queues/FileStep.h"
#include "resources/queues/UnzipStep.h"

namespace sprout {

// A queue for screens that wait for it. Its steps show the progress panel, whose button stops the queue. At
// the end the panel closes. The owner shows the error message unless it is empty.
class LevelQueue : public StepQueue {
 public:
  LevelQueue();
  int LevelId = 0, PositionId = 0;  // not used by the queue; its owner can store numbers here

 protected:
  explicit LevelQueue(std::string_view stopEvent);
  void OnEnd() override;

 private:
  Subscription stops;
};

// A queue without a display. Its events include the level's number. For a step that ends at once,
// StepCompleted comes before StepBegan.
class BatchQueue : public StepQueue {
 public:
  BatchQueue();
  int LevelId = 0;
  Event<int> OnQueueComplete;
  Event<int, std::string> OnQueueQuit;  // raised when a step has failed
  Event<int, std::string> OnQueueStop;  // raised when the owner has stopped the queue; the text is empty

 protected:
  void OnStop() override { OnQueueStop.Raise(LevelId, {}); }
};

enum class BatchItemStatus { Begin, InProgress, Complete };

// A queue for a level's card, which shows the progress itself. It reports the state of each step.
class BatchDownloadQueue : public BatchQueue {
 public:
  Event<int, QueueItemType, BatchItemStatus> OnUpdateStatus;
  Event<> OnSlow;  // raised when the server is slow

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
