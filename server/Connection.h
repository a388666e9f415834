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
    Arriving,
    Arrived,   // its first bytes are here: another thread computes their answer
    Greeting,  // agrees on the encryption
    Head,
    Asking,  // the head of a long request is here: may its body come?
    Body,
    Asked,  // a whole request is here
    Responding,
    Leaving,  // has sent its last response, and throws away what still comes
    Over,
  };
  using Clock = std::chrono::steady_clock;

  Connection(const Door& door, int socket, std::string address);  // the socket is closed with it
  ~Connection();

  const std::string address;         // of the client
  const int file;                    // the socket
  std::atomic<bool> isGone = false;  // the client, while its request waits or is answered

  void GoOn();  // as far as it can, or as is fair to others
  Stage At() const { return stage; }
  // Waits for `Greet`, `ReadBody` or `Respond`.
  bool IsBusy() const { return stage == Stage::Arrived || stage == Stage::Asking || stage == Stage::Asked; }
  bool IsSilent() const { return stage == Stage::Head && received.empty(); }
  bool IsLate(Clock::time_point now) const { return !IsBusy() && now > end; }
  bool IsKnown() const { return isKnown; }    // has sent a request that may be answered
  unsigned Events() const { return events; }  // of the socket, for which it waits

  void ComputeKeys();  // takes milliseconds
  void Greet() { stage = Stage::Greeting; }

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
  int64_t piece = 0;  // bytes since the patience began anew
  Clock::time_point end;
  bool isKnown = false;

  std::string received;
  size_t searched = 0;  // of it, for the end of a head
  Head head;
  std::string body;

  Response response;
  bool isLast = false;
  std::string out;
  size_t sent = 0;   // of it
  int64_t left = 0;  // of the response's content
};

}  // namespace sprout::server
