#pragma once
// One client's encrypted connection. It reads requests and writes responses as the client's bytes come and
// go, and never waits for them. For one thread at a time.
#include <atomic>
#include <chrono>
#include <string>

#include "Door.h"
#include "Http.h"

namespace sprout::server {

class Connection {
 public:
  enum class Stage {
    Arriving,   // the client has sent nothing yet
    Arrived,    // its first bytes are here: another thread computes the keys for the TLS handshake
    Handshake,  // the rest of the TLS handshake
    Head,       // waits for a request, or reads its head
    Asking,     // the head of a long request is here: may its body come?
    Body,
    Asked,  // a whole request is here
    Responding,
    Leaving,  // the last response is sent; what the client still sends is thrown away
    Over,
  };
  using Clock = std::chrono::steady_clock;

  Connection(const Door& door, int socket, std::string address);  // the socket is closed with it
  ~Connection();

  const std::string address;         // of the client
  const int file;                    // the socket
  std::atomic<bool> isGone = false;  // the client, while its request waits or is answered

  void GoOn();  // reads and writes until it has to wait, or until others should have their turn
  Stage At() const { return stage; }
  // Another thread works for it, until `EndHandshake`, `ReadBody` or `Respond` is called.
  bool IsBusy() const { return stage == Stage::Arrived || stage == Stage::Asking || stage == Stage::Asked; }
  bool IsSilent() const { return stage == Stage::Head && received.empty(); }
  bool IsLate(Clock::time_point now) const { return !IsBusy() && now > end; }
  bool IsKnown() const { return isKnown; }    // has sent a request that may be answered
  unsigned Events() const { return events; }  // the epoll events that it waits for

  void ComputeKeys();  // the slow part of the handshake, which takes milliseconds
  void EndHandshake() { stage = Stage::Handshake; }

  const Head& Request() const { return head; }
  std::string TakeBody() { return std::move(body); }
  void ReadBody();  // the answer to `Asking`, if it is not a response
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
  int64_t piece = 0;      // bytes that were sent or taken since `end` was set
  Clock::time_point end;  // when the connection is closed, unless a whole piece comes before
  bool isKnown = false;

  std::string received;
  size_t searched = 0;  // how much of `received` holds no end of a head
  Head head;
  std::string body;

  Response response;
  bool isLast = false;
  std::string out;
  size_t sent = 0;   // bytes of `out`
  int64_t left = 0;  // bytes of the response's content that are not in `out` yet
};

}  // namespace sprout::server
