#pragma once
// The open connections of a server. One thread waits for all that are silent; others are added as requests
// need them. So a connection has a thread only while a request is read, handled and answered.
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
  void EndAll();  // a request under way is still answered

 private:
  using Clock = std::chrono::steady_clock;
  struct Entry {
    uint64_t id = 0;
    std::unique_ptr<Connection> connection = {};
    bool isSilent = true, isLast = false;  // its request under way is the last one
    Clock::time_point since = Clock::now();
  };

  void Watch();
  void Work();
  void Listen(Entry& entry, int operation);
  void MakeReady(Entry& entry);
  Entry* TakeReady();
  void End(Entry& entry);
  void EndSilent();
  void ShutAll(int how);

  const std::function<bool(Connection&)> serve;
  Shares connectionShares, threadShares;
  const int events, alarm;  // what silent connections send; ends the watcher

  std::mutex mutex;
  std::condition_variable wake;
  std::map<uint64_t, Entry> all;
  uint64_t lastId = 0;
  std::list<Entry*> ready;  // have sent something that no thread has read yet
  std::vector<std::thread> threads;
  size_t idle = 0;
  bool isEnding = false;
  std::thread watcher;
};

}  // namespace sprout::server
