#pragma once
// One request as its handler sees it, and what it answers.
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

// The back ends, as bits, since many rows of the table hold for several. Those of later sub-apps follow.
enum BackEnd : unsigned {
  Literacy = 1,
  Pinyin = 2,
  English = 4,
  Math = 8,
  Knowledge = 16,
  Centre = 32,
  Song = 64,       // logins of partner tablets
  Storage = 128,   // takes uploads for which another back end gave a permit
  CallLog = 256,   // collects failed calls
  AppStore = 512,  // knows the newest published version
  FirstLater = 1024,
};

// Where each has its base address on this server, and its lists in the content folder.
struct BackEndPlace {
  BackEnd backEnd;
  std::string folder, base;
};
std::span<const BackEndPlace> BackEndPlaces();
std::string_view FolderOf(BackEnd backEnd);

using Values = std::multimap<std::string, std::string, std::less<>>;

struct Upload {
  std::string name, bytes;
  std::string hash = {};  // under which it is served
};

// Shared by all calls of one server.
struct ServerRules {
  bool askIdentity = false;
  std::string pinnedCertificate = {};  // as clients expect it, encrypted
  std::string dataFolder = {};
  std::function<void(const std::string& mobile, const std::string& text)> message = {};
};

struct Call {
  BackEnd backEnd;
  const Endpoint& endpoint;
  std::string_view path;  // below the back end's base address
  // Query and form. Of equal names the last one counts, unless all are asked for.
  Values values = {};
  const Value& sent;               // the field "data", or a body that is no form, parsed
  std::vector<Upload> files = {};  // a body that is no form is one without a name
  std::string device = {};         // the identifier of the caller's device
  std::string address = {};        // and where it is in the network
  std::string host = {};           // by which name it has called this server
  int64_t account = 0;             // whose login the request carries, 0 for nobody's
  Store& store;
  Catalogue& catalogue;
  const ServerRules& rules;

  std::string Text(std::string_view name) const;
  int64_t Int(std::string_view name) const;
  std::vector<int64_t> Ints(std::string_view name) const;
  bool Has(std::string_view name) const { return !Text(name).empty(); }
  const Value::List* Rows() const;  // that were sent; null when it is no list, or a too long one
};

// A record written in place: Fields({{"num", 3}, {"balance", 20}}).
inline Record Fields(std::initializer_list<std::pair<std::string_view, Value>> list) {
  Record made;
  for (const auto& [name, value] : list) made[name] = value;
  return made;
}

// 0 for anything but a whole number: what is stored came from a client once.
inline int64_t IntOf(const Value& value) { return value.AsInt() ? *value.AsInt() : 0; }

struct Answer {
  Value data = nullptr;  // a text in it that begins with "~/" becomes an address on this server
  std::shared_ptr<const std::string> text = {};  // the same as ready JSON, instead of `data`
  int code = 0;                                  // 0 is success
  std::string message = {};
  int businessCode = 0;
  Record beside = {};  // members of the envelope next to `data`
  bool plain = false;  // never encrypted
};

inline Answer Refuse(int code, std::string message, int businessCode = 0) {
  return {.code = code, .message = std::move(message), .businessCode = businessCode};
}

struct Endpoint {
  unsigned backEnds;
  char method;  // G or P
  std::string_view path;
  Answer (*handle)(Call&);
  std::string_view about = {};   // what a shared handler is to work on
  std::string_view change = {};  // key of the list's change time
  unsigned rules = 0;

  // Later sub-apps have the endpoints of mathematics.
  bool IsAt(BackEnd backEnd) const { return backEnds & (backEnd < FirstLater ? backEnd : Math); }
};
enum EndpointRules : unsigned {
  Own = 1,       // only for the learner whose `user_id` is given
  Sealed = 2,    // encrypted for clients that ask for it
  AnyClock = 4,  // also for clients whose clock is wrong: they learn the time from it, or just report
  Unsigned = 8,
  Bare = 16,   // the answer's data are the whole reply, without an envelope
  Files = 32,  // takes files, which may be larger than a form
  Saves = 64,  // although it is a GET; it counts even if its sender has gone
  Slow = 128,  // looks at all learners
};

std::span<const Endpoint> Endpoints();

// Accounts have another number on every back end, as they would with separate ones; mixing them up shows.
int64_t UserId(BackEnd backEnd, int64_t account);
int64_t AccountOf(BackEnd backEnd, int64_t userId);  // 0 when it is none of that back end

}  // namespace sprout::server
