#pragma once
// An encrypted connection to one client. It reads requests and writes responses without making its thread
// wait. Only one thread at a time may use it.
#include <atomic>
#include <chrono>
#include <string>

#include "Http.h"
#include "Listener.h"

namespace sprout::server {

class Connection {
 public:
  enum class Stage {
    Arriving,   // the client has not sent anything yet
    Arrived,    // the client has begun the TLS handshake; another thread calculates the keys
    Handshake,  // the rest of the TLS handshake
    Head,       // waiting for a request, or reading its headers
    // The headers of a long request have arrived. Another thread decides whether to accept its body.
    Asking,
    Body,
    Asked,  // a complete request has arrived; another thread answers it
    Responding,
    Leaving,  // the last response was sent; whatever the client still sends is ignored
    Over,
  };
  using Clock = std::chrono::steady_clock;

  // Takes over the client's socket and closes it at the end.
  Connection(const Listener& listener, int socket, std::string address);
  ~Connection();

  const std::string address;  // the client's network address
  const int file;             // file descriptor of the socket
  // True if the client has closed the connection before its request was answered.
  std::atomic<bool> isGone = false;

  // Reads and writes until it would have to wait for the client, or until other connections should have their
  // turn.
  void GoOn();
  Stage At() const { return stage; }
  // Returns true while another thread works for this connection, on a TLS handshake or on a request. When it
  // has finished, that thread calls `EndHandshake`, `ReadBody` or `Respond`.
  bool IsBusy() const { return stage == Stage::Arrived || stage == Stage::Asking || stage == Stage::Asked; }
  bool IsSilent() const { return stage == Stage::Head && received.empty(); }
  bool IsLate(Clock::time_point now) const { return !IsBusy() && now > deadline; }
  bool IsKnown() const { return isKnown; }    // true once the client has sent an acceptable request
  unsigned Events() const { return events; }  // the epoll events for which the connection waits

  void ComputeKeys();  // does the slow part of the TLS handshake, which takes milliseconds
  void EndHandshake() { stage = Stage::Handshake; }

  const Head& Request() const { return head; }
  std::string TakeBody() { return std::move(body); }
  // Continues to read a long request. Called when its headers were accepted.
  void ReadBody();
  void Respond(Response given, bool isLast);

 private:
  void Enter(Stage next, double seconds);
  void Count(int64_t size);
  template <class Step>
  int Try(unsigned awaited, Step step);
  bool Step();
  bool FindHead();
  bool FindBody();
  bool Receive();
  bool Send();
  bool EndResponse();
  bool Discard();
  void AddPiece();

  const Listener& listener;
  SSL* const ssl;
  Stage stage = Stage::Arriving;
  unsigned events = 0;
  // The number of bytes that were sent or received since `deadline` was last set.
  int64_t transferred = 0;
  // The connection is closed at this time if the client has sent or received too few bytes until then.
  Clock::time_point deadline;
  bool isKnown = false;

  std::string received;
  // How many bytes of `received` were already searched for the end of the headers.
  size_t searched = 0;
  Head head;
  std::string body;

  Response response;
  bool isLast = false;
  std::string out;
  size_t sent = 0;     // how many bytes of `out` were already sent
  int64_t unread = 0;  // how many bytes of the response's content weren't copied to `out` yet
};

}  // namespace sprout::server
