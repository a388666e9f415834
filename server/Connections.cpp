#include "Connections.h"

#include <sys/epoll.h>
#include <sys/eventfd.h>
#include <sys/resource.h>

#include "Limits.h"
#include "engine/core/Log.h"

namespace sprout::server {
namespace {

constexpr uint64_t Alarm = 0;                          // the number that no connection has
constexpr auto LastReplies = std::chrono::seconds(1);  // may still be sent at the end

int64_t RoomForConnections() {
  constexpr int FilesBeside = 200;  // that the process needs for other things
  rlimit files{};
  getrlimit(RLIMIT_NOFILE, &files);
  return std::min<int64_t>(MostConnections, static_cast<int64_t>(files.rlim_cur) - FilesBeside);
}

}  // namespace

Connections::Connections(std::function<bool(Connection&)> serve)
    : serve(std::move(serve)),
      connectionShares(RoomForConnections()),
      threadShares(MostThreads),
      events(epoll_create1(EPOLL_CLOEXEC)),
      alarm(eventfd(0, EFD_CLOEXEC)) {
  epoll_event event{.events = EPOLLIN, .data = {.u64 = Alarm}};
  epoll_ctl(events, EPOLL_CTL_ADD, alarm, &event);
  threads.emplace_back([this] { Work(); });
}

Connections::~Connections() {
  {
    std::unique_lock hold(mutex);
    isEnding = true;
    eventfd_write(alarm, 1);
    ShutAll(SHUT_RD);
    answered.wait_for(hold, LastReplies, [this] { return waiting == threads.size(); });
    ShutAll(SHUT_RDWR);
  }
  for (std::thread& thread : threads) thread.join();
  all.clear();
  close(events);
  close(alarm);
}

void Connections::Add(std::unique_ptr<Connection> connection) {
  EndSilent();
  if (!connectionShares.Take(connection->address)) return;
  std::lock_guard hold(mutex);
  const uint64_t id = ++lastId;
  Listen(all[id] = {id, std::move(connection)}, EPOLL_CTL_ADD);
}

void Connections::EndAll() {
  std::lock_guard hold(mutex);
  for (auto at = all.begin(); at != all.end();) {
    Entry& entry = at++->second;
    entry.isLast = true;
    if (entry.isSilent) End(entry);
  }
}

void Connections::ShutAll(int how) {
  for (const auto& [id, entry] : all) shutdown(entry.connection->file, how);
}

// Reports once, so that one thread at a time has the connection.
void Connections::Listen(Entry& entry, int operation) {
  entry.isSilent = true;
  entry.since = Clock::now();
  epoll_event event{.events = EPOLLIN | EPOLLONESHOT, .data = {.u64 = entry.id}};
  epoll_ctl(events, operation, entry.connection->file, &event);
}

void Connections::End(Entry& entry) {
  connectionShares.GiveBack(entry.connection->address);
  all.erase(entry.id);
}

void Connections::EndSilent() {
  std::lock_guard hold(mutex);
  const auto now = Clock::now(), latest = now - std::chrono::seconds(SilenceSeconds);
  if (now - lastCheck < std::chrono::seconds(1)) return;
  lastCheck = now;
  for (auto at = all.begin(); at != all.end();) {
    Entry& entry = at++->second;
    if (entry.isSilent && entry.since < latest) End(entry);
  }
}

// Waits for one that has something to read, and whose client leaves enough threads to others. Null at the
// end.
Connections::Entry* Connections::Next(std::unique_lock<std::mutex>& hold) {
  while (!isEnding) {
    const auto found = std::ranges::find_if(
        ready, [this](Entry* entry) { return threadShares.Take(entry->connection->address); });
    if (found != ready.end()) {
      Entry* entry = *found;
      ready.erase(found);
      return entry;
    }
    ++waiting;
    hold.unlock();
    epoll_event event{};
    epoll_wait(events, &event, 1, -1);
    hold.lock();
    --waiting;
    const uint64_t id = event.data.u64;
    const auto sender = all.find(id);
    if (sender == all.end()) continue;
    sender->second.isSilent = false;
    ready.push_back(&sender->second);
  }
  ++waiting;
  answered.notify_all();
  return nullptr;
}

void Connections::Work() {
  std::unique_lock hold(mutex);
  while (Entry* entry = Next(hold)) {
    if (!waiting && threads.size() < MostThreads) threads.emplace_back([this] { Work(); });
    Connection& connection = *entry->connection;
    bool goesOn = !entry->isLast;
    hold.unlock();
    if (goesOn) goesOn = connection.IsNew() ? connection.Greet() : serve(connection);
    while (goesOn && connection.HasMore()) goesOn = serve(connection);
    hold.lock();
    threadShares.GiveBack(connection.address);
    if (goesOn && !entry->isLast) Listen(*entry, EPOLL_CTL_MOD);
    else End(*entry);
  }
}

}  // namespace sprout::server
