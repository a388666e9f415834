#pragma once
// Handles the requests to all back ends, without any networking. Any thread may call it.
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
  char method;         // the HTTP method: 'G' for GET, 'P' for POST
  std::string target;  // the path and query exactly as sent
  std::string path;
  std::string address;  // the caller's network address
  Values values;        // the parameters of the query, then those of the form
  std::vector<Upload> files;
  std::function<std::string(const char*)> header;
  std::function<bool()> isGone;  // true if the client has closed the connection
};

struct Reply {
  std::string text;
  bool found = true;
};

class BackEnds {
 public:
  // `certificate` is the one that clients pin. If `place` differs from the last run, the addresses of all
  // files have changed.
  BackEnds(const ServerSetup& setup, Store store, const std::string& certificate, const std::string& place);

  // The back end that a path belongs to; null for other paths.
  static const BackEndPlace* PlaceOf(std::string_view path);
  // The greatest length of the body that may follow this head of a request; 0 if the request would be
  // refused.
  int64_t RoomFor(const Request& head);
  Reply Ask(const BackEndPlace& place, Request request, bool refuse = false);
  std::string FileAt(std::string_view path);  // the file to serve for a path; empty if there is none
  void LogMissing(std::string_view path);
  // Refuses all requests, even waiting ones; called when the server stops.
  void RefuseAll() { refusesAll = true; }

 private:
  // Logs only the first refusals of each minute, because anybody can cause them.
  void LogRefusal(const std::string& what);
  std::string Fault(const Endpoint& endpoint, BackEnd backEnd, const Request& request) const;
  // Handles a request in one transaction. `sent` is the JSON data of the request.
  Answer TryToHandle(const Endpoint& endpoint, BackEnd backEnd, Request& request, const Value& sent);
  Answer Handle(const Endpoint& endpoint, BackEnd backEnd, Request& request, const Value& sent);

  Turns turns;
  Line line;  // the queue for the database, in which one request at a time is handled
  // Large or slow requests queue here first, so that only one of them at a time is parsed and enters `line`.
  Line slowOnes;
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
