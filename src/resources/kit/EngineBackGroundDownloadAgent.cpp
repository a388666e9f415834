/*
 * Hands callbacks from other threads to the main thread: Add appends them to a locked list, and
 * Update takes out the oldest one and runs it.
 */
#include "resources/kit/EngineBackGroundDownloadAgent.h"

#include "engine/core/World.h"

namespace sprout {

void EngineBackGroundDownloadAgent::Callbacks::Add(Action action) {
  const std::lock_guard held(lock);
  waiting.push_back(std::move(action));
}

Action EngineBackGroundDownloadAgent::Callbacks::Take() {
  const std::lock_guard held(lock);
  if (waiting.empty()) return {};
  Action oldest = std::move(waiting.front());
  waiting.pop_front();
  return oldest;
}

EngineBackGroundDownloadAgent& EngineBackGroundDownloadAgent::Shared() {
  static Ref<EngineBackGroundDownloadAgent> agent;
  if (!agent) {
    agent = Object::Create("downloadAgent")->Add<EngineBackGroundDownloadAgent>();
    World::Keep(agent->object);
  }
  return *agent;
}

void EngineBackGroundDownloadAgent::Update() {
  // Take has released the lock before the callback runs, so the callback may call Add itself
  // without a deadlock.
  if (Action oldest = callback->Take()) oldest();
}

DESCRIBE(EngineBackGroundDownloadAgent);

}  // namespace sprout
