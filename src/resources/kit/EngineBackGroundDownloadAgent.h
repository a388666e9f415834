#pragma once
// The object "downloadAgent", which survives scene loads. It hosts downloads that outlive their screen, and
// runs what workers hand back, one callback a frame, so that a burst of them stalls nothing.
#include <deque>
#include <memory>
#include <mutex>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class EngineBackGroundDownloadAgent : public Component {
 public:
  // Any thread may add to it; a worker keeps its own pointer to the list.
  class Callbacks {
   public:
    void Add(Action action);
    Action Take();  // the oldest; empty when there is none

   private:
    std::mutex lock;
    std::deque<Action> waiting;
  };
  const std::shared_ptr<Callbacks> callback = std::make_shared<Callbacks>();

  static EngineBackGroundDownloadAgent& Shared();  // made at the first use
  void Update() override;
};

}  // namespace sprout
