#include "platform/Delays.h"

#include "engine/core/Log.h"
#include "engine/core/World.h"

namespace sprout {
namespace {

// An object of the active scene, so that it ends with it.
Object* Host(const std::string& name) {
  for (Object* root : World::Active()->roots)
    if (root->Name() == name && root->IsAlive()) return root;
  return Object::Create(name);
}

constexpr const char* AsyncHost = "AsyncEvent";
constexpr float QuietTime = 20;
Timer disposal;

std::map<std::string, Timer> named;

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

Action ActionEvent::Run(Action action, float delay) {
  Timer timer = After(delay, std::move(action), Host("ActionEvent"));
  return [timer]() mutable { timer.Cancel(); };
}

namespace AsyncEvent {

Timer Create(Action customer, float delay, bool auto_dispose) {
  Object* host = Host(AsyncHost);
  if (auto_dispose) {
    disposal.Cancel();
    disposal = After(delay > QuietTime ? delay + QuietTime : QuietTime, Dispose, host);
  }
  return After(delay, std::move(customer), host);
}

Timer Create(Action customer, float delay, std::function<void(bool)> result, bool auto_dispose) {
  return Create(
      [customer = std::move(customer), result = std::move(result)] {
        if (customer) customer();
        if (result) result(true);
      },
      delay, auto_dispose);
}

void Creates(Action customer, float delay, bool auto_dispose) {
  Create(std::move(customer), delay, auto_dispose);
}

void _Stop(Timer task) { task.Cancel(); }

void Dispose() { Destroy(Host(AsyncHost)); }

}  // namespace AsyncEvent

namespace CorotinueEvent {

void Run(const std::string& taskName, Action action, float delay) {
  if (named.contains(taskName)) return LogWarning("a task named {} is waiting already", taskName);
  named[taskName] = After(
      delay,
      [taskName, action = std::move(action)] {
        if (named.erase(taskName) && action) action();
      },
      Host("CorotinueEvent"));
}

void StopByKey(const std::string& taskName) {
  if (auto task = named.extract(taskName)) task.mapped().Cancel();
}

void StopAll() {
  for (auto& [name, timer] : std::exchange(named, {})) timer.Cancel();
}

}  // namespace CorotinueEvent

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
