#pragma once
// A queue that runs steps one after another, for example those of a login, a download or the loading of a
// level.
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

// The error message of a failed step or queue. It is empty if the user has already seen a message. Listeners
// can also receive it as a std::string.
struct MsgEventArgs {
  MsgEventArgs(std::string msg) : Msg(std::move(msg)) {}
  operator std::string() const { return Msg; }
  const std::string Msg;
};
template <>
struct Conversion<MsgEventArgs> {
  static Value To(const MsgEventArgs& args) { return args.Msg; }
};

// The base class for the steps of a queue. After Begin was called, a step must call Complete or Fail exactly
// once, immediately or later. Its callbacks must hold `Self()`, so that the step isn't destroyed before they
// run.
class QueueStep : public std::enable_shared_from_this<QueueStep> {
 public:
  explicit QueueStep(bool canSkinException = false) : CanSkinException(canSkinException) {}
  virtual ~QueueStep() = default;
  virtual void Begin() = 0;
  virtual void Stop() {}

  bool CanSkinException;  // if true, the queue continues with the next step even if this one fails
  Event<> OnComplete;
  Event<MsgEventArgs> OnException;

  void Complete() { OnComplete.Raise(); }
  void Fail(std::string message) { OnException.Raise(std::move(message)); }
  std::shared_ptr<QueueStep> Self() { return shared_from_this(); }
};
using ILoginStep = QueueStep;  // another name for QueueStep, used for the steps of a login
using ILoadItem = QueueStep;   // another name for QueueStep, used for the steps that load a level

// Runs steps one after another. The queue isn't destroyed before its last step has ended. If all steps end
// immediately, OnQueueComplete is raised before Start returns. If the queue has no steps, no event is raised.
class StepQueue : public std::enable_shared_from_this<StepQueue> {
 public:
  virtual ~StepQueue() = default;
  void AddStep(std::shared_ptr<QueueStep> step) { queueList.push_back(std::move(step)); }
  void AddItem(std::shared_ptr<QueueStep> step) { AddStep(std::move(step)); }
  void Start();
  // Runs the step with the index `runIndex`. It is meant for callers that set `runIndex`, `IsRuning` and
  // `isStop` themselves.
  void RunItem();
  void Stop();  // stops all steps and raises OnQueueQuit with an empty message
  std::shared_ptr<QueueStep> GetCurQueueItem() const;
  bool IsEmpty() const { return queueList.empty(); }

  Event<> OnQueueComplete;
  // Raised when the queue has ended because a step has failed. The listeners receive the error message of
  // that step.
  Event<MsgEventArgs> OnQueueQuit;

  bool IsRuning = false;
  bool isStop = false;  // set it to true to prevent the queue from beginning another step
  int runIndex = 0;

 protected:
  // Called when a step begins and when it has ended. Derived queues use this to show their progress. If a
  // step ends immediately, StepCompleted is called before StepBegan.
  virtual void StepBegan(QueueStep&) {}
  virtual void StepCompleted(QueueStep&) {}
  // Called when the queue has ended, before the listeners are informed. The list of steps is already empty
  // then.
  virtual void OnEnd() {}
  virtual void OnStop() { Quit({}); }

  // If true, OnQueueQuit is also raised when a step fails after the queue has ended. So the user sees this
  // error message, too.
  bool tellsLateFailures = true;

  void Quit(std::string message);

 private:
  void Next();
  std::vector<std::shared_ptr<QueueStep>> queueList;
};

}  // namespace sprout
