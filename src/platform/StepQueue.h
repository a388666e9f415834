#pragma once
// Work cut into steps that run one after another: logins, downloads, the loading of a level.
//
//   class SettingsStep : public QueueStep {
//     void Begin() override { AssistService.GetSetting([step = Self()] { step->Complete(); }); }
//   };
//
//   auto queue = std::make_shared<StepQueue>();
//   queue->OnQueueQuit.Add([](std::string message) { … });
//   queue->AddStep(std::make_shared<SettingsStep>());
//   queue->Start();
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Event.h"

namespace sprout {

// The error message of a failed step or queue; empty if the user has already seen one. Listeners can also
// take it as a plain text.
struct MsgEventArgs {
  MsgEventArgs(std::string msg) : Msg(std::move(msg)) {}
  operator std::string() const { return Msg; }
  const std::string Msg;
};
template <>
struct Conversion<MsgEventArgs> {
  static Value To(const MsgEventArgs& args) { return args.Msg; }
};

// A step of a queue. It calls Complete or Fail exactly once, during Begin or later. Callbacks hold `Self()`,
// so that the step lives until then.
class QueueStep : public std::enable_shared_from_this<QueueStep> {
 public:
  explicit QueueStep(bool canSkinException = false) : CanSkinException(canSkinException) {}
  virtual ~QueueStep() = default;
  virtual void Begin() = 0;
  virtual void Stop() {}

  bool CanSkinException;  // if true, the queue continues even if this step fails
  Event<> OnComplete;
  Event<MsgEventArgs> OnException;

  void Complete() { OnComplete.Raise(); }
  void Fail(std::string message) { OnException.Raise(std::move(message)); }
  std::shared_ptr<QueueStep> Self() { return shared_from_this(); }
};
using ILoginStep = QueueStep;  // another name for steps of a login
using ILoadItem = QueueStep;   // another name for steps of loading a level

// Runs steps one after another. The queue keeps itself alive until its last step has reported. An empty queue
// raises no event. If all steps end at once, OnQueueComplete is raised before Start returns.
class StepQueue : public std::enable_shared_from_this<StepQueue> {
 public:
  virtual ~StepQueue() = default;
  void AddStep(std::shared_ptr<QueueStep> step) { queueList.push_back(std::move(step)); }
  void AddItem(std::shared_ptr<QueueStep> step) { AddStep(std::move(step)); }
  void Start();
  // Runs the step at `runIndex`; for callers that set runIndex, IsRuning and isStop themselves.
  void RunItem();
  void Stop();  // cancels all steps and raises OnQueueQuit with an empty message
  std::shared_ptr<QueueStep> GetCurQueueItem() const;
  bool IsEmpty() const { return queueList.empty(); }

  Event<> OnQueueComplete;
  // Raised when the queue has stopped early; passes the error message of the failed step.
  Event<MsgEventArgs> OnQueueQuit;

  bool IsRuning = false;
  bool isStop = false;  // if true, no further step of the queue begins
  int runIndex = 0;

 protected:
  // These are called when a step begins or ends, for derived queues that show their progress. If a step ends
  // during its Begin, StepCompleted is called before StepBegan.
  virtual void StepBegan(QueueStep&) {}
  virtual void StepCompleted(QueueStep&) {}
  // Called just before the final event, when the queue's list of steps is already empty.
  virtual void OnEnd() {}
  virtual void OnStop() { Quit({}); }

  // If true, OnQueueQuit is raised again when a step fails after the end of the queue, so that its error
  // message is shown.
  bool tellsLateFailures = true;

  void Quit(std::string message);

 private:
  void Next();
  std::vector<std::shared_ptr<QueueStep>> queueList;
};

}  // namespace sprout
