#pragma once
// All open connections of the server. A single thread reads and writes their data. Complete requests are
// answered by a pool of threads, which grows if necessary. So slow clients don't occupy a thread, and no
// request waits until another one was transferred.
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

// The functions that check and answer requests. Several threads call them at the same time.
struct Service {
  // Checks the headers of a long request. Returns nothing if the client may send the body, otherwise a
  // response that refuses it.
  std::function<std::optional<Response>(const Connection&)> refuse;
  std::function<Response(Connection&)> answer;
};

class Connections {
 public:
  Connections(Listener listener, Service service);
  // Stops the server: refuses waiting requests, and closes all connections within a second.
  ~Connections();

  // Closes all idle connections, and the others after their current request, so that clients have to connect
  // again.
  void Renew();

 private:
  using Clock = Connection::Clock;
  struct Entry {
    uint64_t id = 0;
    std::unique_ptr<Connection> connection = {};
    bool isLast = false;  // true if the connection will be closed after its current request
    int64_t memory = 0;   // how many bytes of memory are reserved for a long request or response
    // The response from a thread of the pool. Empty if the body of a long request may now be read.
    std::optional<Response> response = {};
  };

  // These functions run on the thread `mover`, which reads and writes the data of all connections.
  void MoveBytes();
  void Accept();
  bool HasRoomFor(const std::string& address);
  void Continue(Entry& entry);
  void GoOn(Entry& entry);
  void TakeAnswers();
  // Reserves memory for a long request or response, and frees what was reserved for this connection before.
  bool Reserve(Entry& entry, int64_t memory);
  void End(Entry& entry);
  template <class Condition>
  void EndThose(Condition condition);
  void RefuseWaiting();

  // These functions run on the threads of the pool, which answer requests.
  void Answer();
  void AddThread();
  Entry* Next(std::unique_lock<std::mutex>& hold);

  const Listener listener;
  const Service service;
  const int events;    // file descriptor of the `epoll` instance that watches all sockets
  const int alarm;     // file descriptor with which other threads wake the thread `mover`
  const int64_t room;  // the greatest number of connections
  Shares connectionShares, threadShares, memoryShares;
  // All connections by their number. Newer connections have greater numbers.
  std::map<uint64_t, Entry> all;
  uint64_t lastId;
  Clock::time_point lastCheck;  // when the connections were last checked for clients that are too slow
  std::atomic<bool> isRenewed = false, isEnding = false;
  std::thread mover;

  // This mutex protects all fields below.
  std::mutex mutex;
  std::condition_variable wake;     // notified when there is a request
  std::condition_variable renewal;  // notified when `isRenewed` was handled
  std::list<Entry*> asked, answered;
  std::vector<std::thread> threads;
  size_t waiting = 0;  // how many threads of the pool wait for a request
};

}  // namespace sprout::server
