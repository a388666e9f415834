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

// Why a step or a queue has failed, for people; empty when they know already. Listeners may take it as a
// text.
struct MsgEventArgs {
  MsgEventArgs(std::string msg) : Msg(std::move(msg)) {}
  operator std::string() const { return Msg; }
  const std::string Msg;
};
template <>
struct Conversion<MsgEventArgs> {
  static Value To(const MsgEventArgs& args) { return args.Msg; }
};

// Reports once, inside Begin or later. What it waits for keeps it alive by `Self`.
class QueueStep : public std::enable_shared_from_this<QueueStep> {
 public:
  explicit QueueStep(bool canSkinException = false) : CanSkinException(canSkinException) {}
  virtual ~QueueStep() = default;
  virtual void Begin() = 0;
  virtual void Stop() {}

  bool CanSkinException;  // a failure lets the queue go on with the next step
  Event<> OnComplete;
  Event<MsgEventArgs> OnException;

  void Complete() { OnComplete.Raise(); }
  void Fail(std::string message) { OnException.Raise(std::move(message)); }
  std::shared_ptr<QueueStep> Self() { return shared_from_this(); }
};
using ILoginStep = QueueStep;  // of the queues around a login
using ILoadItem = QueueStep;   // of the loading of a level

// Lives until its last step has reported, so nobody has to hold it. A queue without steps reports nothing.
// All steps may end inside Start; the queue's own end then comes inside it, too.
class StepQueue : public std::enable_shared_from_this<StepQueue> {
 public:
  virtual ~StepQueue() = default;
  void AddStep(std::shared_ptr<QueueStep> step) { queueList.push_back(std::move(step)); }
  void AddItem(std::shared_ptr<QueueStep> step) { AddStep(std::move(step)); }
  void Start();
  void RunItem();  // for owners who set runIndex, IsRuning and isStop themselves
  void Stop();     // abandons all steps and quits with an empty message
  std::shared_ptr<QueueStep> GetCurQueueItem() const;
  bool IsEmpty() const { return queueList.empty(); }

  Event<> OnQueueComplete;
  Event<MsgEventArgs> OnQueueQuit;  // the message of the step that failed

  bool IsRuning = false;
  bool isStop = false;  // no step begins meanwhile
  int runIndex = 0;

 protected:
  // For queues that tell how far they are. A step that ends inside Begin is complete before it has begun.
  virtual void StepBegan(QueueStep&) {}
  virtual void StepCompleted(QueueStep&) {}
  virtual void OnEnd() {}  // before the event of the end; the list is empty by then
  virtual void OnStop() { Quit({}); }

  // A step that fails after the queue's end makes it quit once more, so that its message is seen.
  bool tellsLateFailures = true;

  void Quit(std::string message);

 private:
  void Next();
  std::vector<std::shared_ptr<QueueStep>> queueList;
};

}  // namespace sprout
