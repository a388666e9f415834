#include "platform/StepQueue.h"

namespace sprout {

void StepQueue::Start() {
  runIndex = 0;
  IsRuning = true;
  isStop = false;
  RunItem();
}

std::shared_ptr<QueueStep> StepQueue::GetCurQueueItem() const {
  return runIndex >= 0 && runIndex < std::ssize(queueList) ? queueList[runIndex] : nullptr;
}

void StepQueue::RunItem() {
  if (isStop || queueList.empty()) return;
  if (!GetCurQueueItem()) {
    IsRuning = false;
    queueList.clear();
    OnEnd();
    OnQueueComplete.Raise();
    return;
  }
  auto step = queueList[runIndex];
  // The listeners on each step refer to the queue, so the queue lives until it removes the steps at the end.
  // A cancelled step may still report its end or a failure; this is ignored if another step is running by
  // then.
  step->OnComplete.Add([queue = shared_from_this(), step = step.get()] {
    queue->StepCompleted(*step);
    if (queue->GetCurQueueItem().get() == step) queue->Next();
  });
  step->OnException.Add([queue = shared_from_this(), step = step.get()](std::string message) {
    const bool isCurrent = queue->GetCurQueueItem().get() == step;
    if (step->CanSkinException) return isCurrent ? queue->Next() : void();
    if (queue->IsRuning ? isCurrent : queue->tellsLateFailures) queue->Quit(std::move(message));
  });
  step->Begin();
  StepBegan(*step);
}

void StepQueue::Next() {
  ++runIndex;
  RunItem();
}

void StepQueue::Quit(std::string message) {
  IsRuning = false;
  queueList.clear();
  OnEnd();
  OnQueueQuit.Raise(std::move(message));
}

void StepQueue::Stop() {
  isStop = true;
  IsRuning = false;
  auto steps = queueList;
  for (auto& step : steps) step->Stop();
  queueList.clear();
  OnStop();
}

}  // namespace sprout
