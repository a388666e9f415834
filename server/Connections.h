#pragma once
// The open connections of a server. Threads are added as requests need them, and wait together for whatever
// any connection sends. So a connection has a thread only while a request is read, handled and answered.
#include <condition_variable>
#include <functional>
#include <list>
#include <map>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

#include "Connection.h"
#include "Shares.h"

namespace sprout::server {

class Connections {
 public:
  // `serve` reads and answers one request; false ends the connection.
  explicit Connections(std::function<bool(Connection&)> serve);
  ~Connections();  // ends them all

  void Add(std::unique_ptr<Connection> connection);
  void EndAll();     // a request under way is still answered
  void EndSilent();  // those that have sent nothing for long; to be called now and then

 private:
  using Clock = std::chrono::steady_clock;
  struct Entry {
    uint64_t id = 0;
    std::unique_ptr<Connection> connection = {};
    bool isSilent = true, isLast = false;  // its request under way is the last one
    Clock::time_point since = Clock::now();
  };

  void Work();
  Entry* Next(std::unique_lock<std::mutex>& hold);
  void Listen(Entry& entry, int operation);
  void End(Entry& entry);
  void ShutAll(int how);

  const std::function<bool(Connection&)> serve;
  Shares connectionShares, threadShares;
  const int events, alarm;  // for what silent connections send; for the end

  std::mutex mutex;
  std::map<uint64_t, Entry> all;
  uint64_t lastId = 0;
  Clock::time_point lastCheck;  // for silent ones
  std::list<Entry*> ready;      // have sent something that no thread has read yet
  std::vector<std::thread> threads;
  size_t waiting = 0;  // threads
  bool isEnding = false;
  std::condition_variable answered;
};

}  // namespace sprout::server
