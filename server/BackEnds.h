#pragma once
// Answers the requests to the back ends of all sub-apps. The network connections are handled elsewhere. Any
// thread may call it.
#include <atomic>
#include <memory>
#include <mutex>
#include <string>

#include "Call.h"
#include "Catalogue.h"
#include "Envelope.h"
#include "FairMutex.h"
#include "Store.h"
#include "Turns.h"

namespace sprout {
struct ServerSetup;
}

namespace sprout::server {

struct Request {
  char method;         // the HTTP method: 'G' for GET, 'P' for POST
  std::string target;  // the path and the query, exactly as the client has sent them
  std::string path;
  std::string address;  // the caller's network address
  // The parameters of the query, followed by the fields of the form.
  Values values;
  std::vector<Upload> files;
  std::function<std::string(const char*)> header;
  // Returns true if the client has closed the connection.
  std::function<bool()> isGone;
};

struct Reply {
  std::string text;
  bool found = true;
};

class BackEnds {
 public:
  // `certificate` is the certificate that clients accept. `port` is the server's port. If it has changed
  // since the last run, the addresses of all files have changed, too.
  BackEnds(const ServerSetup& setup, Store store, const std::string& certificate, const std::string& port);

  // Returns the back end to which a path belongs; null for other paths.
  static const BackEndPlace* PlaceOf(std::string_view path);
  // Returns the greatest length that the body of this request may have; 0 if the request would be refused.
  // Only the request's headers have arrived yet.
  int64_t RoomFor(const Request& head);
  Reply Ask(const BackEndPlace& place, Request request, bool refuse = false);
  // Returns the file that belongs to a request's path; empty if there is none.
  std::string FileAt(const Request& request);
  void LogMissing(std::string_view path);
  // Refuses all further requests, and those that are waiting. Called when the server stops.
  void RefuseAll() { refusesAll = true; }

 private:
  // Writes to the log that a request was refused. After many refusals within a minute it stops, because
  // anybody can cause them.
  void LogRefusal(const std::string& what);
  std::string Fault(const Endpoint& endpoint, BackEnd backEnd, const Request& request) const;
  // Handles a request in a single database transaction. `sent` is the request's parsed JSON text.
  Answer TryToHandle(const Endpoint& endpoint, BackEnd backEnd, Request& request, const Value& sent);
  Answer Handle(const Endpoint& endpoint, BackEnd backEnd, Request& request, const Value& sent);

  Turns turns;
  FairMutex database;     // lets one request at a time use the database
  FairMutex slowRequest;  // lets one large or slow request at a time be parsed and wait for the database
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
