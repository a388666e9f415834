#include "platform/Delays.h"

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "engine/draw/Camera.h"

namespace sprout {
namespace {

// Finds the object `name` in the active scene or creates it. The object runs delayed actions. When the scene
// ends, the object is destroyed and its waiting actions are dropped.
Object* Host(const std::string& name) {
  for (Object* root : World::Active()->roots)
    if (root->Name() == name && root->IsAlive()) return root;
  return Object::Create(name);
}

constexpr float QuietTime = 20;

std::map<std::string, Timer> corotinues;

Object* CameraOr(const std::string& name) {
  Camera* camera = Camera::Main();
  return camera && camera->object->GetScene() == World::Active() ? camera->object : Host(name);
}

void EndTask(Object* task) {
  if (task) Destroy(task->Parent()->ChildCount() == 1 ? task->Parent() : task);
}

void LogScheduled(float delay) {
  LogInfo("Create AsyncEvent after {} second to Invoke customer method", delay);
}

struct DestroyDelegateComponent : Component {
  std::vector<Action> callback;
  void OnDestroy() override {
    for (auto& action : std::exchange(callback, {})) try {
        action();
      } catch (...) {
        LogException("scene end");
      }
  }
};

}  // namespace

ActionEvent& ActionEvent::Factory() {
  static auto& _instance = *new ActionEvent;
  return _instance;
}

Action ActionEvent::Run(Action action, float delay) {
  Object* root = Host(std::string(RootObjctName));
  int number = 1;
  for (Object* other : root->Children()) number += other->Name() == fmt::format("task{}", number);
  const Ref task = Object::Create(fmt::format("task{}", number), root);
  auto run = [task, action = std::move(action)] {
    try {
      if (action) action();
    } catch (...) {
      LogException("delayed action");
    }
    EndTask(task);
  };
  After(delay, run, task);
  return [task] { EndTask(task); };
}

AsyncEvent* AsyncEvent::_instance() {
  if (!self) self = CameraOr("AsyncEvent")->Add<AsyncEvent>();
  return self;
}

// The timer for the action is created first, then the timer that destroys the object which runs both. If they
// end in the same frame, the action still runs.
Timer AsyncEvent::Create(Action customer, float delay, bool auto_dispose) {
  AsyncEvent* host = _instance();
  Timer task = After(delay, customer ? std::move(customer) : [] {}, host);
  if (auto_dispose) {
    host->current.Cancel();
    host->current = After(delay > QuietTime ? delay + QuietTime : QuietTime, Dispose, host);
  }
  return task;
}

Timer AsyncEvent::Create(Action customer, float delay, std::function<void(bool)> result, bool auto_dispose) {
  LogScheduled(delay);
  auto run = [customer = std::move(customer), result = std::move(result)] {
    if (customer) customer();
    LogInfo("Invoke customer method over thank you to use");
    if (result) result(true);
  };
  return Create(run, delay, auto_dispose);
}

void AsyncEvent::Creates(Action customer, float delay, bool auto_dispose) {
  LogScheduled(delay);
  Create(std::move(customer), delay, auto_dispose);
}

void AsyncEvent::Dispose() {
  if (self) Destroy(self);
}

CorotinueEvent& CorotinueEvent::Factory() {
  static auto& _instance = *new CorotinueEvent;
  return _instance;
}

void CorotinueEvent::Run(const std::string& taskName, Action action, float delay) {
  if (corotinues.contains(taskName)) return LogWarning("a task named {} is waiting already", taskName);
  auto run = [taskName, action = std::move(action)] {
    const Timer own = corotinues.at(taskName);
    try {
      if (action) action();
    } catch (...) {
      LogException(taskName);
    }
    // Removes only the entry of the action that has just run. The action may have added a new one with the
    // same name.
    std::erase_if(corotinues, [&](auto& task) { return task.second.body == own.body; });
  };
  corotinues[taskName] = After(delay, run, CameraOr("CorotinueEvent"));
}

void CorotinueEvent::StopByKey(const std::string& taskName) {
  if (auto task = corotinues.extract(taskName)) task.mapped().Cancel();
}

void CorotinueEvent::StopAll() {
  for (auto& [name, timer] : std::exchange(corotinues, {})) timer.Cancel();
}

// The variant of AsyncEvent for level scripts. Instead of a Timer, scripts get a function that cancels the
// delayed action.
struct ScriptAsyncEvent : Entity {
  static ScriptAsyncEvent& _instance() {
    static auto& one = *new ScriptAsyncEvent;
    return one;
  }
  static ScriptAsyncEvent& reference() { return _instance(); }
  template <class... A>
  static Action Create(A... a) {
    return [task = AsyncEvent::Create(std::move(a)...)] { AsyncEvent::_Stop(task); };
  }
  static void Creates(Action customer, float delay, bool auto_dispose = true) {
    AsyncEvent::Creates(std::move(customer), delay, auto_dispose);
  }
  static void _Stop(Action task) {
    if (task) task();
  }
  static void Dispose() { AsyncEvent::Dispose(); }
};
DESCRIBE(ScriptAsyncEvent, Alias(AsyncEvent), Function(_instance), Function(reference),
         Method(Create, Action(Action, float), Action(Action, float, bool),
                Action(Action, float, std::function<void(bool)>),
                Action(Action, float, std::function<void(bool)>, bool)),
         Method(Creates, void(Action, float), void(Action, float, bool)), Method(_Stop), Method(Dispose));
DESCRIBE(ActionEvent, Function(Factory), Method(Run));
DESCRIBE(CorotinueEvent, Function(Factory), Method(Run), Method(StopByKey), Method(StopAll));

void DestroyDelegate::CreateDelegate(Action action) {
  Host("DestroyDelegateComponent")
      ->GetOrAdd<DestroyDelegateComponent>()
      ->callback.push_back(std::move(action));
}

void DestroyDelegate::CleanDelegate() {
  if (auto* component = Host("DestroyDelegateComponent")->Get<DestroyDelegateComponent>())
    component->callback.clear();
}

}  // namespace sprout
