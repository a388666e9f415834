#pragma once
// The types with which the functions that answer requests work: the request, the answer, and the table of
// endpoints.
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

// The back ends, each as one bit, because an endpoint can belong to several. Sub-apps that are added later
// get the next free bits.
enum BackEnd : unsigned {
  Literacy = 1,
  Pinyin = 2,
  English = 4,
  Math = 8,
  Knowledge = 16,
  Centre = 32,
  Song = 64,       // the login service for tablets whose manufacturer has its own accounts
  Storage = 128,   // a service that receives files, after another back end has permitted the upload
  CallLog = 256,   // a service to which clients report requests that have failed
  AppStore = 512,  // a service that returns the newest published version of the application
  FirstLater = 1024,
};

// Where a back end is: its base path on this server, and the folder in the content folder that has its lists.
struct BackEndPlace {
  BackEnd backEnd;
  std::string folder, base;
};
std::span<const BackEndPlace> BackEndPlaces();
std::string_view FolderOf(BackEnd backEnd);

using Values = std::multimap<std::string, std::string, std::less<>>;

struct Upload {
  std::string name, bytes;
  std::string hash = {};  // a hash of the file's contents, which becomes its name on the server
};

// Settings that apply to all requests.
struct ServerRules {
  bool askIdentity = false;
  // The server's certificate, encrypted in the way that clients expect.
  std::string pinnedCertificate = {};
  std::string dataFolder = {};
  std::function<void(const std::string& mobile, const std::string& text)> message = {};
};

struct Call {
  BackEnd backEnd;
  const Endpoint& endpoint;
  std::string_view path;  // the request's path, including the base path of the back end
  // The query's parameters and the form's fields. If a name occurs several times, the function Text returns
  // its last value, and Ints returns all of them.
  Values values = {};
  // The parsed JSON text of the request. It comes from the form field "data", or from the whole body if that
  // isn't a form.
  const Value& sent;
  // The uploaded files. A body that isn't a form counts as a file without a name.
  std::vector<Upload> files = {};
  std::string device = {};   // identifier of the device that has sent the request
  std::string address = {};  // network address from which the request came
  // The server's host name, as the client has written it in its request.
  std::string host = {};
  int64_t sentAt = 0;   // time at which the client has sent the request, by its own clock
  int64_t account = 0;  // number of the account that is logged in; 0 if there is none
  Store& store;
  Catalogue& catalogue;
  const ServerRules& rules;

  std::string Text(std::string_view name) const;
  int64_t Int(std::string_view name) const;
  std::vector<int64_t> Ints(std::string_view name) const;
  bool Has(std::string_view name) const { return !Text(name).empty(); }
  // Returns the JSON array that the client has sent; null if it is missing or too long.
  const Value::List* Rows() const;
};

// Creates a record from names and values: Fields({{"num", 3}, {"balance", 20}}).
inline Record Fields(std::initializer_list<std::pair<std::string_view, Value>> list) {
  Record made;
  for (const auto& [name, value] : list) made[name] = value;
  return made;
}

// Converts a stored value to a whole number. Returns 0 for other values, because clients may have sent
// anything.
inline int64_t IntOf(const Value& value) { return value.AsInt() ? *value.AsInt() : 0; }

struct Answer {
  // The data of the reply. A text that begins with "~/" is replaced by the address of this file on the
  // server.
  Value data = nullptr;
  // The data of the reply as ready-made JSON text, which is sent in place of `data`.
  std::shared_ptr<const std::string> text = {};
  int code = 0;  // error code of the reply; 0 means success
  std::string message = {};
  int businessCode = 0;
  Record beside = {};  // further fields of the reply, which stand beside "data"
  bool plain = false;  // true if the reply must not be encrypted
};

inline Answer Refuse(int code, std::string message, int businessCode = 0) {
  return {.code = code, .message = std::move(message), .businessCode = businessCode};
}

struct Endpoint {
  unsigned backEnds;
  char method;  // the HTTP method: 'G' for GET, 'P' for POST
  std::string_view path;
  Answer (*handle)(Call&);
  // An argument for `handle`, such as the name of a list, so that several endpoints can share this function.
  std::string_view argument = {};
  // The name of this endpoint's list in the reply that tells clients when each list was last changed.
  std::string_view changeKey = {};
  unsigned rules = 0;

  // Returns true if the back end has this endpoint. Sub-apps that are added later have the same endpoints as
  // the mathematics sub-app.
  bool IsAt(BackEnd backEnd) const { return backEnds & (backEnd < FirstLater ? backEnd : Math); }
};
enum EndpointRules : unsigned {
  // The request needs a login, and it can only be about this learner's own `user_id`.
  Own = 1,
  // The reply is encrypted if the client wants this.
  Sealed = 2,
  // Requests are accepted even if the device's clock is wrong, because they only ask for the time or report
  // something.
  AnyClock = 4,
  Unsigned = 8,
  // The reply contains only the data, without the usual fields around it, such as the error code.
  Bare = 16,
  // Accepts uploaded files, which may be larger than other requests.
  Files = 32,
  // A GET request that saves something. So it is handled even if the client has closed the connection.
  Saves = 64,
  // The request takes long, because it reads the data of all learners.
  Slow = 128,
};

std::span<const Endpoint> Endpoints();

// Returns the user id that an account has at a back end. The ids differ between the back ends, as if they
// were separate servers. So a client that mixes them up is noticed.
int64_t UserId(BackEnd backEnd, int64_t account);
// Returns the account with a user id; 0 if this back end has no such id.
int64_t AccountOf(BackEnd backEnd, int64_t userId);

}  // namespace sprout::server
