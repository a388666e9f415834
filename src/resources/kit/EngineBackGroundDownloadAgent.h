#pragma once
// An object that survives scene changes, named "downloadAgent". It runs downloads that must continue after
// their screen was closed. It also runs callbacks on behalf of workers. Only one callback runs in each frame,
// so that many of them don't interrupt the game.
#include <deque>
#include <memory>
#include <mutex>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class EngineBackGroundDownloadAgent : public Component {
 public:
  // The callbacks that are waiting to run on the main thread. Any thread may add one. Workers hold a shared
  // pointer to this list, so it outlives the object.
  class Callbacks {
   public:
    void Add(Action action);
    Action Take();  // removes and returns the oldest callback; empty if there is none

   private:
    std::mutex lock;
    std::deque<Action> waiting;
  };
  const std::shared_ptr<Callbacks> callback = std::make_shared<Callbacks>();

  // Returns the only instance, which is created at the first use.
  static EngineBackGroundDownloadAgent& Shared();
  void Update() override;
};

}  // namespace sprout
