#pragma once
// The open connections of a server. One thread has them all and only moves bytes. Whole requests go to other
// threads, which are added as they are needed. So a slow client costs no thread, and no request waits for the
// network.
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

// What answers the requests, on any thread.
struct Service {
  // Looks at the head of a long request. Without a response, its body may come.
  std::function<std::optional<Response>(const Connection&)> refuse;
  std::function<Response(Connection&)> answer;
};

class Connections {
 public:
  Connections(Door door, Service service);
  ~Connections();  // refuses what waits; responses under way have a second

  void Renew();  // ends every connection, after the request under way, so that clients connect anew

 private:
  using Clock = Connection::Clock;
  struct Entry {
    uint64_t id = 0;
    std::unique_ptr<Connection> connection = {};
    bool isLast = false;                    // the connection ends after the request under way
    int64_t memory = 0;                     // reserved for a long body or response
    std::optional<Response> response = {};  // what a thread has answered; none if the body may come
  };

  // For `mover`, the thread that owns all connections.
  void MoveBytes();
  void Accept();
  bool HasRoomFor(const std::string& address);
  void Continue(Entry& entry);
  void GoOn(Entry& entry);
  void TakeAnswers();
  bool Reserve(Entry& entry, int64_t memory);  // in place of what it had reserved
  void End(Entry& entry);
  template <class Condition>
  void EndThose(Condition condition);
  void RefuseWaiting();

  // For the threads that answer requests.
  void Answer();
  void AddThread();
  Entry* Next(std::unique_lock<std::mutex>& hold);

  const Door door;
  const Service service;
  const int events;    // the epoll instance that watches all sockets
  const int alarm;     // an eventfd, by which other threads wake `mover`
  const int64_t room;  // the most connections at a time
  Shares connectionShares, threadShares, memoryShares;
  std::map<uint64_t, Entry> all;  // the newest has the largest number
  uint64_t lastId;
  Clock::time_point lastCheck;  // when late connections were last looked for
  std::atomic<bool> isRenewed = false, isEnding = false;
  std::thread mover;

  std::mutex mutex;  // guards all that follows
  std::condition_variable wake;
  std::list<Entry*> asked, answered;
  std::vector<std::thread> threads;
  size_t waiting = 0;  // number of idle threads
};

}  // namespace sprout::server
