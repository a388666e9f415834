#pragma once
// A request as its handler sees it, and the handler's answer.
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"
#include "engine/core/Value.h"

namespace sprout::server {

class Store;
class Catalogue;
struct Endpoint;

// The back ends as bit flags, because many rows of the endpoint table apply to several. Sub-apps that are
// added later get the following bits.
enum BackEnd : unsigned {
  Literacy = 1,
  Pinyin = 2,
  English = 4,
  Math = 8,
  Knowledge = 16,
  Centre = 32,
  Song = 64,       // the login service for partner tablets
  Storage = 128,   // receives uploads that another back end has permitted
  CallLog = 256,   // collects clients' reports of failed calls
  AppStore = 512,  // tells the newest published version
  FirstLater = 1024,
};

// A back end's base path on this server, and the folder with its lists in the content folder.
struct BackEndPlace {
  BackEnd backEnd;
  std::string folder, base;
};
std::span<const BackEndPlace> BackEndPlaces();
std::string_view FolderOf(BackEnd backEnd);

using Values = std::multimap<std::string, std::string, std::less<>>;

struct Upload {
  std::string name, bytes;
  std::string hash = {};  // the hash under which the file is served
};

// Settings that all requests to a server share.
struct ServerRules {
  bool askIdentity = false;
  std::string pinnedCertificate = {};  // the server's certificate, encrypted as clients expect it
  std::string dataFolder = {};
  std::function<void(const std::string& mobile, const std::string& text)> message = {};
};

struct Call {
  BackEnd backEnd;
  const Endpoint& endpoint;
  std::string_view path;  // the path relative to the back end's base path
  // The parameters of query and form. If a name repeats, Text returns the last value and Ints returns all.
  Values values = {};
  const Value& sent;               // the parsed form field "data", or the parsed body if it is no form
  std::vector<Upload> files = {};  // uploaded files; a body that is no form counts as a file without a name
  std::string device = {};         // the identifier of the caller's device
  std::string address = {};        // the caller's network address
  std::string host = {};           // the host name by which the caller has addressed this server
  int64_t account = 0;             // the account that is logged in; 0 without a login
  Store& store;
  Catalogue& catalogue;
  const ServerRules& rules;

  std::string Text(std::string_view name) const;
  int64_t Int(std::string_view name) const;
  std::vector<int64_t> Ints(std::string_view name) const;
  bool Has(std::string_view name) const { return !Text(name).empty(); }
  const Value::List* Rows() const;  // the sent JSON array; null if there is none or it is too long
};

// Builds a record in one expression: Fields({{"num", 3}, {"balance", 20}}).
inline Record Fields(std::initializer_list<std::pair<std::string_view, Value>> list) {
  Record made;
  for (const auto& [name, value] : list) made[name] = value;
  return made;
}

// A value as a whole number. Anything else gives 0, because stored values originally came from clients.
inline int64_t IntOf(const Value& value) { return value.AsInt() ? *value.AsInt() : 0; }

struct Answer {
  Value data = nullptr;  // the reply's data; a text that begins with "~/" becomes an address on this server
  std::shared_ptr<const std::string> text = {};  // ready-made JSON text, which replaces `data`
  int code = 0;                                  // the error code; 0 means success
  std::string message = {};
  int businessCode = 0;
  Record beside = {};  // further members of the reply's envelope, next to `data`
  bool plain = false;  // the reply is never encrypted
};

inline Answer Refuse(int code, std::string message, int businessCode = 0) {
  return {.code = code, .message = std::move(message), .businessCode = businessCode};
}

struct Endpoint {
  unsigned backEnds;
  char method;  // the HTTP method: 'G' for GET, 'P' for POST
  std::string_view path;
  Answer (*handle)(Call&);
  // A parameter for handlers that several endpoints share, such as the name of a list.
  std::string_view about = {};
  std::string_view change = {};  // the name under which clients ask when the endpoint's list last changed
  unsigned rules = 0;

  // True if the back end has this endpoint. Sub-apps that are added later have the same endpoints as math.
  bool IsAt(BackEnd backEnd) const { return backEnds & (backEnd < FirstLater ? backEnd : Math); }
};
enum EndpointRules : unsigned {
  Own = 1,     // only the learner with the given `user_id` may call the endpoint
  Sealed = 2,  // the reply is encrypted if the client asks for it
  // Requests from clients with a wrong clock are accepted, because they ask for the time or only report
  // something.
  AnyClock = 4,
  Unsigned = 8,
  Bare = 16,   // the reply consists of the answer's data alone, without an envelope
  Files = 32,  // accepts files, which may be larger than a form
  Saves = 64,  // a GET request that stores something, so it is handled even if the client has gone
  Slow = 128,  // takes long, because it reads the data of all learners
};

std::span<const Endpoint> Endpoints();

// Converts an account to its user id at a back end. Each back end has different ids, as separate servers
// would, so that a client that mixes them up is noticed.
int64_t UserId(BackEnd backEnd, int64_t account);
int64_t AccountOf(BackEnd backEnd, int64_t userId);  // 0 if the id doesn't belong to that back end

}  // namespace sprout::server
