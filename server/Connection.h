#pragma once
// An encrypted connection to one client. It reads requests and writes responses without ever blocking. Only
// one thread at a time may use it.
#include <atomic>
#include <chrono>
#include <string>

#include "Door.h"
#include "Http.h"

namespace sprout::server {

class Connection {
 public:
  enum class Stage {
    Arriving,   // the client has not sent anything yet
    Arrived,    // the handshake has begun; another thread computes its keys
    Handshake,  // the rest of the TLS handshake is in progress
    Head,       // the connection waits for a request or reads its head
    Asking,     // the head of a long request has arrived; another thread decides whether to accept the body
    Body,
    Asked,  // a complete request has arrived
    Responding,
    Leaving,  // the last response was sent; further data from the client is ignored
    Over,
  };
  using Clock = std::chrono::steady_clock;

  Connection(const Door& door, int socket, std::string address);  // takes ownership of the client's socket
  ~Connection();

  const std::string address;         // the client's network address
  const int file;                    // the socket's file descriptor
  std::atomic<bool> isGone = false;  // the client has closed the connection while its request was waiting

  // Reads and writes until it would have to wait, or until other connections should get their turn.
  void GoOn();
  Stage At() const { return stage; }
  // True while another thread works for the connection, until `EndHandshake`, `ReadBody` or `Respond` is
  // called.
  bool IsBusy() const { return stage == Stage::Arrived || stage == Stage::Asking || stage == Stage::Asked; }
  bool IsSilent() const { return stage == Stage::Head && received.empty(); }
  bool IsLate(Clock::time_point now) const { return !IsBusy() && now > end; }
  bool IsKnown() const { return isKnown; }    // true once the client has sent an acceptable request
  unsigned Events() const { return events; }  // the epoll events for which the connection waits

  void ComputeKeys();  // does the slow part of the TLS handshake, which takes milliseconds
  void EndHandshake() { stage = Stage::Handshake; }

  const Head& Request() const { return head; }
  std::string TakeBody() { return std::move(body); }
  void ReadBody();  // continues with the body of a long request, after its head was accepted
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

  const Door& door;
  SSL* const ssl;
  Stage stage = Stage::Arriving;
  unsigned events = 0;
  int64_t piece = 0;  // the number of bytes sent or received since `end` was set
  // The time at which the connection is closed, unless enough bytes are transferred before.
  Clock::time_point end;
  bool isKnown = false;

  std::string received;
  size_t searched = 0;  // the length of the part of `received` that was searched for the end of a head
  Head head;
  std::string body;

  Response response;
  bool isLast = false;
  std::string out;
  size_t sent = 0;   // the number of sent bytes of `out`
  int64_t left = 0;  // the number of bytes of the response's content that have not been added to `out` yet
};

}  // namespace sprout::server
