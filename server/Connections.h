#pragma once
// All open connections of a server. A single thread reads and writes their data, and complete requests go to
// a pool of threads, which grows as needed. So slow clients occupy no thread, and no request waits for
// another one's network.
#include <atomic>
#include <condition_variable>
#include <functional>
#include <list>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <thread>
#include <vector>

#include "Connection.h"
#include "Shares.h"

namespace sprout::server {

// The functions that answer requests; any thread of the pool may call them.
struct Service {
  // Checks the head of a long request. Without a response, the body is accepted.
  std::function<std::optional<Response>(const Connection&)> refuse;
  std::function<Response(Connection&)> answer;
};

class Connections {
 public:
  Connections(Door door, Service service);
  ~Connections();  // refuses waiting requests and gives running responses one second to finish

  void Renew();  // closes every connection after its current request, so that clients connect again

 private:
  using Clock = Connection::Clock;
  struct Entry {
    uint64_t id = 0;
    std::unique_ptr<Connection> connection = {};
    bool isLast = false;  // the connection will be closed after its current request
    int64_t memory = 0;   // the number of bytes reserved for a long body or response
    // The answer of a pool thread; none if the body of a long request is accepted.
    std::optional<Response> response = {};
  };

  // These functions run on `mover`, the thread that owns all connections.
  void MoveBytes();
  void Accept();
  bool HasRoomFor(const std::string& address);
  void Continue(Entry& entry);
  void GoOn(Entry& entry);
  void TakeAnswers();
  // Reserves memory for a long body or response, in place of the entry's earlier reservation.
  bool Reserve(Entry& entry, int64_t memory);
  void End(Entry& entry);
  template <class Condition>
  void EndThose(Condition condition);
  void RefuseWaiting();

  // These functions run on the threads that answer requests.
  void Answer();
  void AddThread();
  Entry* Next(std::unique_lock<std::mutex>& hold);

  const Door door;
  const Service service;
  const int events;    // the epoll instance that watches all sockets
  const int alarm;     // an eventfd with which other threads wake `mover`
  const int64_t room;  // the greatest number of connections
  Shares connectionShares, threadShares, memoryShares;
  std::map<uint64_t, Entry> all;  // all connections by id; newer ones have greater ids
  uint64_t lastId;
  Clock::time_point lastCheck;  // the last time when connections were checked for being too slow
  std::atomic<bool> isRenewed = false, isEnding = false;
  std::thread mover;

  std::mutex mutex;  // protects all fields below
  std::condition_variable wake;
  std::list<Entry*> asked, answered;
  std::vector<std::thread> threads;
  size_t waiting = 0;  // the number of idle threads
};

}  // namespace sprout::server
