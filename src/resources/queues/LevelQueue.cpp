#include "resources/queues/LevelQueue.h"

#include "platform/MsgConst.h"
#include "ui/GameManager.h"

namespace sprout {

LevelQueue::LevelQueue() : LevelQueue(MsgConst::StopLevelQueue) {}
LevelQueue::LevelQueue(std::string_view stopEvent) {
  stops = Bus::Listen(stopEvent, [this] {
    if (IsRuning) shared_from_this()->Stop();
  });
}

void LevelQueue::OnEnd() {
  if (GameManager::Exists()) GameManager::Instance().CloseProgress();
}

BatchQueue::BatchQueue() {
  StepQueue::OnQueueComplete.Add([this] { OnQueueComplete.Raise(LevelId); });
  StepQueue::OnQueueQuit.Add([this](std::string message) { OnQueueQuit.Raise(LevelId, std::move(message)); });
}

}  // namespace sprout
