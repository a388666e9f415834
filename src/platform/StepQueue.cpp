#include "platform/StepQueue.h"

namespace sprout {

void StepQueue::Start() {
  runIndex = 0;
  IsRuning = true;
  isStop = false;
  RunStep();
}

std::shared_ptr<QueueStep> StepQueue::GetCurQueueItem() const {
  return runIndex < queueList.size() ? queueList[runIndex] : nullptr;
}

void StepQueue::RunStep() {
  if (isStop || queueList.empty()) return;
  if (runIndex >= queueList.size()) {
    IsRuning = false;
    queueList.clear();
    Ended();
    OnQueueComplete.Raise();
    return;
  }
  auto step = queueList[runIndex];
  // The step holds the queue until it is gone itself; the queue lets go of its steps at its end.
  step->OnComplete.Add([queue = shared_from_this(), step = step.get()] {
    queue->StepCompleted(*step);
    queue->Next();
  });
  step->OnException.Add([queue = shared_from_this(), step = step.get()](std::string message) {
    if (step->CanSkinException) queue->Next();
    else if (queue->IsRuning || queue->tellsLateFailures) queue->Quit(std::move(message));
  });
  step->Begin();
  StepBegan(*step);
}

void StepQueue::Next() {
  ++runIndex;
  RunStep();
}

void StepQueue::Quit(std::string message) {
  IsRuning = false;
  queueList.clear();
  Ended();
  OnQueueQuit.Raise(std::move(message));
}

void StepQueue::Stop() {
  isStop = true;
  IsRuning = false;
  auto steps = queueList;
  for (auto& step : steps) step->Stop();
  queueList.clear();
  Stopped();
}

}  // namespace sprout
