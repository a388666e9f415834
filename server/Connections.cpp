#include "Connections.h"

#include <arpa/inet.h>
#include <sys/epoll.h>
#include <sys/eventfd.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <unistd.h>

#include <array>
#include <span>

#include "Limits.h"
#include "engine/core/Log.h"

namespace sprout::server {
namespace {

// The numbers in `epoll` events that don't belong to a connection: a new client has arrived, or another
// thread wakes this one. Connections have greater numbers.
constexpr uint64_t Arrivals = 0, Alarm = 1;
constexpr auto LastResponses = std::chrono::seconds(1);
// How often to check for clients that are too slow, in milliseconds: usually, and while the server stops.
constexpr int CheckEvery = 1000, CheckAtTheEnd = 20;
constexpr int AcceptedAtOnce = 64;

int64_t RoomForConnections() {
  // The number of open files that the server needs besides the connections.
  constexpr int FilesBeside = 200;
  rlimit files{};
  getrlimit(RLIMIT_NOFILE, &files);
  return std::min<int64_t>(MostConnections, static_cast<int64_t>(files.rlim_cur) - FilesBeside);
}

void Watch(int events, int operation, int file, unsigned wanted, uint64_t id) {
  epoll_event event{.events = wanted, .data = {.u64 = id}};
  epoll_ctl(events, operation, file, &event);
}

}  // namespace

Connections::Connections(Listener listener, Service service)
    : listener(std::move(listener)),
      service(std::move(service)),
      events(epoll_create1(EPOLL_CLOEXEC)),
      alarm(eventfd(0, EFD_CLOEXEC | EFD_NONBLOCK)),
      room(RoomForConnections()),
      connectionShares(room),
      threadShares(MostThreads),
      memoryShares(MostHeld),
      lastId(Alarm) {
  Watch(events, EPOLL_CTL_ADD, this->listener.listening, EPOLLIN, Arrivals);
  Watch(events, EPOLL_CTL_ADD, alarm, EPOLLIN, Alarm);
  threads.emplace_back([this] { Answer(); });
  mover = std::thread([this] { MoveBytes(); });
}

Connections::~Connections() {
  {
    std::lock_guard hold(mutex);
    isEnding = true;
  }
  wake.notify_all();
  renewal.notify_all();
  eventfd_write(alarm, 1);
  mover.join();
  for (std::thread& thread : threads) thread.join();
  all.clear();
  for (const int file : {listener.listening, events, alarm}) close(file);
}

void Connections::Renew() {
  std::unique_lock hold(mutex);
  isRenewed = true;
  eventfd_write(alarm, 1);
  // Until the thread `mover` has seen this, it could still read a client's next request from an old
  // connection.
  renewal.wait(hold, [this] { return !isRenewed || isEnding; });
}

void Connections::MoveBytes() {
  std::array<epoll_event, 64> happened;
  std::optional<Clock::time_point> end;
  while (!end || (!all.empty() && Clock::now() < *end)) {
    const int pause = end ? CheckAtTheEnd : all.empty() ? -1 : CheckEvery;
    const int count = epoll_wait(events, happened.data(), static_cast<int>(happened.size()), pause);
    // After a change of the certificate, the old connections must end. They are marked before further events
    // are handled, because an event may already be a client's next request.
    if (isRenewed) {
      EndThose([](Entry& entry) {
        entry.isLast = true;
        return entry.connection->IsSilent();
      });
      {
        std::lock_guard hold(mutex);
        isRenewed = false;
      }
      renewal.notify_all();
    }
    for (const epoll_event& event : std::span(happened).first(static_cast<size_t>(std::max(count, 0)))) {
      // Copies the connection's number out of the epoll event, because C++ allows no reference to a field of
      // this packed structure.
      const uint64_t id = event.data.u64;
      if (id == Arrivals) Accept();
      else if (id == Alarm) TakeAnswers();
      else if (const auto found = all.find(id); found != all.end()) Continue(found->second);
    }
    if (isEnding && !end) {
      end = Clock::now() + LastResponses;
      RefuseWaiting();
    }
    if (const auto now = Clock::now(); now - lastCheck > std::chrono::milliseconds(CheckEvery)) {
      lastCheck = now;
      EndThose([now](Entry& entry) { return entry.connection->IsLate(now); });
    }
  }
}

void Connections::Accept() {
  for (int i = 0; i < AcceptedAtOnce; ++i) {
    sockaddr_in client{};
    socklen_t size = sizeof client;
    const int socket = accept4(listener.listening, reinterpret_cast<sockaddr*>(&client), &size,
                               SOCK_NONBLOCK | SOCK_CLOEXEC);
    if (socket < 0) {
      if (errno == EMFILE || errno == ENFILE) std::this_thread::sleep_for(std::chrono::milliseconds(10));
      return;
    }
    char text[INET_ADDRSTRLEN] = "";
    inet_ntop(AF_INET, &client.sin_addr, text, sizeof text);
    if (!HasRoomFor(text)) {
      close(socket);
      continue;
    }
    Entry& entry = all[++lastId];
    entry.id = lastId;
    entry.connection = std::make_unique<Connection>(listener, socket, text);
    Watch(events, EPOLL_CTL_ADD, socket, EPOLLIN | EPOLLONESHOT, lastId);
  }
}

// Returns whether a new connection can be accepted. A private server serves only its own application, which
// proves itself with its first valid request. If the server is full, it closes the oldest connection that
// hasn't sent such a request.
bool Connections::HasRoomFor(const std::string& address) {
  if (listener.login.empty()) return connectionShares.Take(address);
  if (std::ssize(all) < room) return true;
  const auto stranger =
      std::ranges::find_if(all, [](const auto& each) { return !each.second.connection->IsKnown(); });
  if (stranger == all.end()) return false;
  End(stranger->second);
  return true;
}

// Handles an event of a connection. If its request is still being answered, the event means that the client
// has closed the connection.
void Connections::Continue(Entry& entry) {
  if (entry.connection->IsBusy()) entry.connection->isGone = true;
  else GoOn(entry);
}

void Connections::GoOn(Entry& entry) {
  Connection& connection = *entry.connection;
  connection.GoOn();
  if (connection.IsSilent()) Reserve(entry, 0);
  if (connection.At() == Connection::Stage::Over || (entry.isLast && connection.IsSilent()))
    return End(entry);
  const bool isBusy = connection.IsBusy();
  Watch(events, EPOLL_CTL_MOD, connection.file, EPOLLONESHOT | (isBusy ? EPOLLRDHUP : connection.Events()),
        entry.id);
  if (!isBusy) return;
  std::lock_guard hold(mutex);
  asked.push_back(&entry);
  wake.notify_one();
}

void Connections::TakeAnswers() {
  eventfd_t count;
  eventfd_read(alarm, &count);
  std::list<Entry*> ready;
  {
    std::lock_guard hold(mutex);
    ready.swap(answered);
  }
  for (Entry* entry : ready) {
    Connection& connection = *entry->connection;
    if (connection.At() == Connection::Stage::Arrived) {
      connection.EndHandshake();
      GoOn(*entry);
      continue;
    }
    const bool isWhole = connection.At() == Connection::Stage::Asked;
    std::optional<Response> response = std::exchange(entry->response, {});
    if (!Reserve(*entry, response ? response->memory : connection.Request().length))
      response = {.status = 503};
    if (response) connection.Respond(std::move(*response), entry->isLast || !isWhole);
    else connection.ReadBody();
    GoOn(*entry);
  }
}

bool Connections::Reserve(Entry& entry, int64_t memory) {
  if (entry.memory) memoryShares.GiveBack(entry.connection->address, entry.memory);
  entry.memory = memory > LargestHead ? memory : 0;
  if (!entry.memory || memoryShares.Take(entry.connection->address, memory)) return true;
  entry.memory = 0;
  return false;
}

void Connections::End(Entry& entry) {
  Reserve(entry, 0);
  if (listener.login.empty()) connectionShares.GiveBack(entry.connection->address);
  all.erase(entry.id);
}

template <class Condition>
void Connections::EndThose(Condition condition) {
  for (auto at = all.begin(); at != all.end();)
    if (Entry& entry = at++->second; condition(entry)) End(entry);
}

void Connections::RefuseWaiting() {
  Watch(events, EPOLL_CTL_DEL, listener.listening, 0, Arrivals);
  std::list<Entry*> refused;
  {
    std::lock_guard hold(mutex);
    refused.swap(asked);
  }
  for (Entry* entry : refused) End(*entry);
  EndThose([](Entry& entry) {
    entry.isLast = true;
    return !entry.connection->IsBusy() && entry.connection->At() != Connection::Stage::Responding;
  });
}

void Connections::Answer() {
  std::unique_lock hold(mutex);
  while (Entry* entry = Next(hold)) {
    if (!waiting && threads.size() < MostThreads) AddThread();
    Connection& connection = *entry->connection;
    hold.unlock();
    try {
      if (connection.At() == Connection::Stage::Arrived) connection.ComputeKeys();
      else if (connection.At() == Connection::Stage::Asking) entry->response = service.refuse(connection);
      else entry->response = service.answer(connection);
    } catch (const std::exception& error) {
      LogWarning("the local server gave up a request: {}", error.what());
      entry->response = {.status = 500};
    }
    hold.lock();
    threadShares.GiveBack(connection.address);
    answered.push_back(entry);
    eventfd_write(alarm, 1);
  }
}

void Connections::AddThread() {
  try {
    threads.emplace_back([this] { Answer(); });
  } catch (const std::system_error&) {
    LogOnce(LogKind::Warning, "the system gives the local server no more threads");
  }
}

// Waits for a request and returns it. Requests from a network address that already occupies many threads have
// to wait. Returns null when the server stops.
Connections::Entry* Connections::Next(std::unique_lock<std::mutex>& hold) {
  while (!isEnding) {
    const auto found = std::ranges::find_if(
        asked, [this](Entry* entry) { return threadShares.Take(entry->connection->address); });
    if (found != asked.end()) {
      Entry* entry = *found;
      asked.erase(found);
      return entry;
    }
    ++waiting;
    wake.wait(hold);
    --waiting;
  }
  return nullptr;
}

}  // namespace sprout::server
