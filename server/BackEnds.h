#pragma once
// All back ends, apart from the network: requests in, replies out. Any thread may ask.
#include <atomic>
#include <memory>
#include <mutex>
#include <string>

#include "Call.h"
#include "Catalogue.h"
#include "Envelope.h"
#include "Line.h"
#include "Store.h"
#include "Turns.h"

namespace sprout {
struct ServerSetup;
}

namespace sprout::server {

struct Request {
  char method;         // G or P
  std::string target;  // path and query as they were sent
  std::string path;
  std::string address;  // of the caller
  Values values;        // of the query, then of the form
  std::vector<Upload> files;
  std::function<std::string(const char*)> header;
  std::function<bool()> isGone;  // nobody waits for the reply any more
};

struct Reply {
  std::string text;
  bool found = true;
};

class BackEnds {
 public:
  // `certificate` is what clients pin, `place` what the addresses of files depend on.
  BackEnds(const ServerSetup& setup, Store store, const std::string& certificate, const std::string& place);

  static const BackEndPlace* PlaceOf(std::string_view path);  // null when the path belongs to none
  // The longest body that its sender may add to a request, as far as the head tells; 0 when it would be
  // refused.
  int64_t RoomFor(const Request& head);
  Reply Ask(const BackEndPlace& place, Request request, bool refuse = false);
  std::string FileAt(std::string_view path);  // the file behind an address; empty when there is none
  void LogMissing(std::string_view path);
  void RefuseAll() { refusesAll = true; }  // also what waits for its turn; at the end

 private:
  void LogRefusal(const std::string& what);  // only the first ones of a minute: anybody can cause them
  std::string Fault(const Endpoint& endpoint, BackEnd backEnd, const Request& request) const;
  // All of it or nothing. `sent` is what came as JSON.
  Answer TryToHandle(const Endpoint& endpoint, BackEnd backEnd, Request& request, const Value& sent);
  Answer Handle(const Endpoint& endpoint, BackEnd backEnd, Request& request, const Value& sent);

  Turns turns;
  Line line;      // for the store: one call at a time, from the first look at an account to the last change
  Line slowOnes;  // only one of these stands in that line; a large text takes many times its size once parsed
  Store store;
  Catalogue catalogue;
  Secrets secrets;
  ServerRules rules;
  std::string contentFolder;
  bool encrypt;
  std::atomic<bool> refusesAll = false;

  std::mutex logMutex;
  int64_t logMinute = 0, refusals = 0;
};

}  // namespace sprout::server
