#pragma once
// The object "downloadAgent", which survives scene changes. It runs downloads that continue after their
// screen was closed. It also runs the callbacks of workers, one in each frame, so that many at once don't
// delay a frame.
#include <deque>
#include <memory>
#include <mutex>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class EngineBackGroundDownloadAgent : public Component {
 public:
  // The waiting callbacks. Any thread may add one; workers hold their own pointer to the list.
  class Callbacks {
   public:
    void Add(Action action);
    Action Take();  // removes and returns the oldest callback; empty if there is none

   private:
    std::mutex lock;
    std::deque<Action> waiting;
  };
  const std::shared_ptr<Callbacks> callback = std::make_shared<Callbacks>();

  static EngineBackGroundDownloadAgent& Shared();  // the only instance, created at the first use
  void Update() override;
};

}  // namespace sprout
