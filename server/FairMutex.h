#pragma once
// A mutex that is shared fairly among network addresses: of all waiting threads, the one whose address has
// held it for the shortest time is next. So a client that sends many slow requests delays other clients by
// one of them at most.
#include <chrono>
#include <condition_variable>
#include <cstdint>
#include <map>
#include <mutex>
#include <string>

namespace sprout::server {

class FairMutex {
  using Clock = std::chrono::steady_clock;

 public:
  // Waits for the mutex and holds it until the end of the scope.
  class Lock {
   public:
    Lock(FairMutex& mutex, std::string address) : mutex(mutex), address(std::move(address)) {
      mutex.Take(this->address);
    }
    ~Lock() { mutex.GiveBack(address); }
    Lock(const Lock&) = delete;

   private:
    FairMutex& mutex;
    const std::string address;
  };

 private:
  // An address that has held the mutex for less time than others can catch up by this much at most. Otherwise
  // a new address could keep all others waiting for as long as they have used the mutex before.
  static constexpr Clock::duration MostAhead = std::chrono::seconds(1);

  void Take(const std::string& address) {
    std::unique_lock hold(mutex);
    const auto own = waiting.try_emplace({std::max(used[address], level - MostAhead), ++arrivals}).first;
    own->second.wait(hold, [&] { return !isTaken && own == waiting.begin(); });
    isTaken = true;
    taken = Clock::now();
    level = std::max(level, own->first.first);
    used[address] = std::max(used[address], own->first.first);
    waiting.erase(own);
  }
  void GiveBack(const std::string& address) {
    std::lock_guard hold(mutex);
    isTaken = false;
    used[address] += Clock::now() - taken;
    if (waiting.empty()) used.clear();
    else waiting.begin()->second.notify_one();
  }

  std::mutex mutex;
  bool isTaken = false;
  Clock::time_point taken;  // when the mutex was last taken
  // How long each address has held the mutex. Forgotten whenever nobody waits.
  std::map<std::string, Clock::duration> used;
  // The greatest time in `used` at which an address got the mutex so far.
  Clock::duration level{};
  // The waiting threads in the order in which they get the mutex: by the time that their address has used,
  // then by their arrival.
  std::map<std::pair<Clock::duration, uint64_t>, std::condition_variable> waiting;
  uint64_t arrivals = 0;
};

}  // namespace sprout::server
