#include "Connections.h"

#include <sys/epoll.h>
#include <sys/eventfd.h>
#include <sys/resource.h>

#include "Limits.h"
#include "engine/core/Log.h"

namespace sprout::server {
namespace {

constexpr int MostEvents = 64;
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
  watcher = std::thread([this] { Watch(); });
}

Connections::~Connections() {
  {
    std::unique_lock hold(mutex);
    isEnding = true;
    ShutAll(SHUT_RD);
    wake.notify_all();
    wake.wait_for(hold, LastReplies, [this] { return idle == threads.size(); });
    ShutAll(SHUT_RDWR);
  }
  eventfd_write(alarm, 1);
  watcher.join();
  for (std::thread& thread : threads) thread.join();
  all.clear();
  close(events);
  close(alarm);
}

void Connections::Add(std::unique_ptr<Connection> connection) {
  if (!connectionShares.Take(connection->address)) return;
  std::lock_guard hold(mutex);
  const uint64_t id = ++lastId;
  if (all.empty()) eventfd_write(alarm, 1);  // the watcher has to look at the time again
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
  const auto latest = Clock::now() - std::chrono::seconds(SilenceSeconds);
  for (auto at = all.begin(); at != all.end();) {
    Entry& entry = at++->second;
    if (entry.isSilent && entry.since < latest) End(entry);
  }
}

void Connections::Watch() {
  epoll_event sent[MostEvents];
  auto checked = Clock::now();
  for (int patience = -1;;) {
    const int count = epoll_wait(events, sent, MostEvents, patience);
    std::lock_guard hold(mutex);
    if (isEnding) return;
    for (const epoll_event& event : std::span(sent, std::max(count, 0))) {
      eventfd_t rings;
      const uint64_t id = event.data.u64;
      if (id == Alarm) eventfd_read(alarm, &rings);
      else if (const auto found = all.find(id); found != all.end()) MakeReady(found->second);
    }
    if (Clock::now() - checked >= std::chrono::seconds(1)) {
      EndSilent();
      checked = Clock::now();
    }
    patience = all.empty() ? -1 : 1000;
  }
}

void Connections::MakeReady(Entry& entry) {
  entry.isSilent = false;
  ready.push_back(&entry);
  if (idle < ready.size() && threads.size() < MostThreads) threads.emplace_back([this] { Work(); });
  wake.notify_one();
}

// The first one whose client leaves enough threads to others.
Connections::Entry* Connections::TakeReady() {
  const auto found = std::ranges::find_if(
      ready, [this](Entry* entry) { return threadShares.Take(entry->connection->address); });
  if (found == ready.end()) return nullptr;
  Entry* entry = *found;
  ready.erase(found);
  return entry;
}

void Connections::Work() {
  std::unique_lock hold(mutex);
  while (true) {
    Entry* entry = nullptr;
    ++idle;
    wake.wait(hold, [&] { return isEnding || (entry = TakeReady()); });
    if (isEnding) return wake.notify_all();
    --idle;
    Connection& connection = *entry->connection;
    bool goesOn = !entry->isLast;
    hold.unlock();
    if (goesOn) goesOn = connection.IsNew() ? connection.Greet() : serve(connection);
    while (goesOn && connection.HasMore()) goesOn = serve(connection);
    hold.lock();
    threadShares.GiveBack(connection.address);
    if (goesOn && !entry->isLast) Listen(*entry, EPOLL_CTL_MOD);
    else End(*entry);
    if (!ready.empty()) wake.notify_one();
  }
}

}  // namespace sprout::server
