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
  void OnEnd() override;

 private:
  Subscription stops;
};

// Shows nothing; its callbacks carry the level. A step that is done at once is complete before it has begun.
class BatchQueue : public StepQueue {
 public:
  BatchQueue();
  int LevelId = 0;
  Event<int> OnQueueComplete;
  Event<int, std::string> OnQueueQuit;  // a step failed
  Event<int, std::string> OnQueueStop;  // the owner stopped it; the text is empty

 protected:
  void OnStop() override { OnQueueStop.Raise(LevelId, {}); }
};

enum class BatchItemStatus { Begin, InProgress, Complete };

// For a level's card, which shows the progress itself: tells the stages of each step.
class BatchDownloadQueue : public BatchQueue {
 public:
  Event<int, QueueItemType, BatchItemStatus> OnUpdateStatus;
  Event<> OnSlow;  // the server lets a step wait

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
