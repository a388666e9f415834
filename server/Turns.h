#pragma once
// Lets each network address have only one request at a time in progress. So an address that sends very many
// requests doesn't delay those of other clients.
#include <map>
#include <mutex>
#include <string>

namespace sprout::server {

class Turns {
  struct Queue {
    std::mutex mutex;
    int length = 0;
  };

 public:
  class Turn {
   public:
    Turn(Turns& turns, const std::string& address)
        : turns(turns), address(address), queue(turns.Enter(address)) {
      queue.mutex.lock();
    }
    ~Turn() {
      queue.mutex.unlock();
      turns.Leave(address);
    }
    Turn(const Turn&) = delete;

   private:
    Turns& turns;
    const std::string address;
    Queue& queue;
  };

 private:
  Queue& Enter(const std::string& address) {
    std::lock_guard hold(mutex);
    Queue& queue = queues[address];
    ++queue.length;
    return queue;
  }
  void Leave(const std::string& address) {
    std::lock_guard hold(mutex);
    const auto queue = queues.find(address);
    if (!--queue->second.length) queues.erase(queue);
  }

  std::mutex mutex;
  std::map<std::string, Queue> queues;
};

}  // namespace sprout::server
