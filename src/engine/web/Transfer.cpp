/*
 * Carries one request from its URL to a finished reply, either through curl or by reading a local
 * file in pieces. Open chooses the way; after that, curl's callbacks or repeated calls of ReadFile
 * pass bytes to Take, which appends them to the reply under call->lock and, if the request is
 * watched, schedules Deliver on the main thread. A streamed reply that piles up sets `held`, which
 * stops the flow until Continue is called. Both ways finish in End, which stores the error and
 * marks the call as ended.
 */
#include "engine/web/Transfer.h"

#include <curl/curl.h>
#include <openssl/ssl.h>
#include <openssl/x509.h>
#include <strings.h>

#include <cstring>

#include "engine/core/Common.h"
#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/files/Digest.h"
#include "engine/web/Network.h"

namespace sprout {
namespace {
using Clock = std::chrono::steady_clock;

constexpr size_t MostWaiting = 2 << 20;  // the most bytes of a reply that may wait for the main thread
constexpr size_t MostKept = 32 << 20;    // the longest reply that is kept in memory
constexpr size_t FilePiece = 256 << 10;  // the number of bytes read from a file at once
constexpr const char* FileScheme = "file://";
constexpr const char* AddressMarks = "-._~!#$%&'()*+,/:;=?@[]";

bool SameName(std::string_view a, std::string_view b) {
  return a.size() == b.size() && strncasecmp(a.data(), b.data(), a.size()) == 0;
}

std::string Encode(const TextPairs& form) {
  std::string encoded;
  for (auto& [name, value] : form) {
    if (!encoded.empty()) encoded += '&';
    encoded += EscapeUrl(name) + '=' + EscapeUrl(value);
  }
  return encoded;
}

// Builds a line of the HTTP header. Line breaks in the value become spaces, because they would begin another
// line.
std::string HeaderLine(const std::string& name, const std::string& value) {
  // curl takes "Name:" as an order to leave the header out, so an empty value needs the form
  // "Name;", which sends the header without a value.
  std::string line = value.empty() ? name + ';' : name + ": " + value;
  for (char& c : line)
    if (static_cast<unsigned char>(c) < ' ') c = ' ';
  return line;
}

std::string HostOf(std::string_view url) {  // the host name of a URL, with its port
  const size_t scheme = url.find("://");
  if (scheme != url.npos) url.remove_prefix(scheme + 3);
  return std::string(url.substr(0, url.find_first_of("/?#")));
}

// Redirects all hosts of a domain to another address. `login` holds a user name and password, which may
// precede the host in that address.
struct Route {
  std::string domain, host, login;
  std::function<bool(std::string_view)> trust;
};
std::mutex routeLock;
Route route;

Route FindRoute(std::string_view url) {
  // The dot put before the domain makes "x.example.com" match "example.com", but not
  // "xexample.com".
  const std::string full = HostOf(url), host = full.substr(0, full.find(':'));
  std::lock_guard guard(routeLock);
  return !route.host.empty() && (host == route.domain || host.ends_with("." + route.domain)) ? route
                                                                                             : Route();
}

// Schedules a call of Deliver on the main thread. The caller must have locked call->lock.
void Schedule(const Call& call) {
  // Pieces that arrive before Deliver runs share one scheduled call. Deliver clears the flag under
  // the same lock before it takes the bytes, so bytes added later schedule another call.
  if (!std::exchange(call->scheduled, true)) RunOnMain([call] { Deliver(call); });
}
}  // namespace

void RouteDomain(const std::string& domain, const std::string& address,
                 std::function<bool(std::string_view)> trust) {
  const std::string full = HostOf(address);
  const size_t host = full.rfind('@') + 1;
  std::lock_guard guard(routeLock);
  route = {domain, full.substr(host), full.substr(0, host ? host - 1 : 0), std::move(trust)};
}

std::string WebReply::Header(std::string_view name) const {
  for (auto& header : headers)
    if (SameName(header.first, name)) return header.second;
  return {};
}

Transfer::~Transfer() {
  // The easy handle must go first, because it still refers to the lists and parts freed below.
  if (easy) curl_easy_cleanup(easy);
  curl_mime_free(parts);
  curl_slist_free_all(headers);
  curl_slist_free_all(connectTo);
  if (file) std::fclose(file);
}

void Transfer::Open() {
  last = Clock::now();
  const std::string& url = call->request.url;
  if (url.starts_with(FileScheme)) OpenFile(url.substr(std::strlen(FileScheme)));
  else if (url.starts_with('/')) OpenFile(url);
  else if (Network::isOn) OpenAddress();
  else End(CURLE_COULDNT_CONNECT);
}

void Transfer::OpenFile(const std::string& path) {
  file = std::fopen(path.c_str(), "rb");
  if (!file) {  // the path may be percent-encoded, so it is tried again after decoding
    int size = 0;
    char* plain = curl_easy_unescape(nullptr, path.c_str(), int(path.size()), &size);
    file = std::fopen(plain, "rb");
    curl_free(plain);
  }
  {
    // This block must close before End is called: End locks call->lock again through Begin, and a
    // std::mutex must not be locked twice by the same thread.
    std::lock_guard guard(call->lock);
    call->reply.status = file ? 200 : 404;
    if (file && std::fseek(file, 0, SEEK_END) == 0) call->length = std::ftell(file);
  }
  if (!file) return End(CURLE_OK);
  std::rewind(file);
}

bool Transfer::ReadFile() {
  if (!file || held || ended) return false;
  std::string bytes(FilePiece, 0);
  bytes.resize(std::fread(bytes.data(), 1, bytes.size(), file));
  if (bytes.empty()) {
    End(std::ferror(file) ? CURLE_READ_ERROR : CURLE_OK);
    return false;
  }
  seen += int64_t(bytes.size());
  // In a file of 1,048,576 bytes, the first piece of 262,144 gives 0.25. If the length is unknown
  // (-1) or the file has grown, `seen` is the larger number, so the share never exceeds 1.
  call->progress = float(seen) / float(std::max<int64_t>(seen, call->length));
  if (Take(bytes)) return MayTake();
  End(CURLE_WRITE_ERROR);
  return false;
}

void Transfer::Continue() {
  // Both fields are set before curl is called, because curl may pass on the bytes it kept within
  // curl_easy_pause, and OnBody may then set `held` again. Renewing `last` keeps the pause from
  // counting as a stall.
  held = false;
  last = Clock::now();
  if (easy) curl_easy_pause(easy, CURLPAUSE_CONT);
}

template <class T>
void Transfer::Set(int option, T value) {
  // This is a variadic C function that converts nothing, so T must be exactly the type curl
  // expects for the option, such as 1L instead of 1.
  curl_easy_setopt(easy, CURLoption(option), value);
}

void Transfer::OpenAddress() {
  easy = curl_easy_init();
  const WebRequest& request = call->request;
  const std::string url = EscapeUrl(request.url, AddressMarks);
  Set(CURLOPT_URL, url.c_str());
  Set(CURLOPT_PROTOCOLS_STR, "http,https");
  Set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
  Set(CURLOPT_FOLLOWLOCATION, 1L);
  Set(CURLOPT_MAXREDIRS, 20L);
  Set(CURLOPT_NOSIGNAL, 1L);
  Set(CURLOPT_ERRORBUFFER, message.data());
  Set(CURLOPT_PRIVATE, this);
  if (Route there = FindRoute(url); !there.host.empty()) {
    connectTo = curl_slist_append(nullptr, ("::" + there.host).c_str());
    Set(CURLOPT_CONNECT_TO, connectTo);
    Set(CURLOPT_PROXY, "");
    if (!there.login.empty()) Set(CURLOPT_USERPWD, there.login.c_str());
    // `request` refers to this same object, so the test of request.trust further down also sees
    // the route's function.
    if (!request.trust) call->request.trust = std::move(there.trust);
  }
  if (url.starts_with("http://127.0.0.1") || url.starts_with("http://localhost")) Set(CURLOPT_PROXY, "");
  // Accepts compressed replies, but not for streams: these may begin in the middle of a file.
  if (!call->streams) Set(CURLOPT_ACCEPT_ENCODING, "gzip");
  // A timeout of 0.0004 seconds would be cut to 0 milliseconds, which curl reads as no limit;
  // hence the minimum of 1.
  if (request.timeout > 0) Set(CURLOPT_TIMEOUT_MS, std::max(1L, long(request.timeout * 1000)));
  SetContent();
  SetHeaders();

  Set(CURLOPT_HEADERDATA, this);
  Set(CURLOPT_HEADERFUNCTION, &OnHeader);
  Set(CURLOPT_WRITEDATA, this);
  Set(CURLOPT_WRITEFUNCTION, &OnBody);
  Set(CURLOPT_NOPROGRESS, 0L);
  Set(CURLOPT_XFERINFODATA, this);
  Set(CURLOPT_XFERINFOFUNCTION, &OnProgress);
  if (!request.trust) return;
  // Switches off curl's own certificate check. IsTrusted checks the certificate before each request instead,
  // because curl may reuse a connection that was opened for another request.
  Set(CURLOPT_SSL_VERIFYPEER, 0L);
  Set(CURLOPT_SSL_VERIFYHOST, 0L);
  Set(CURLOPT_PREREQDATA, this);
  Set(CURLOPT_PREREQFUNCTION, &OnConnected);
}

void Transfer::SetContent() {
  const WebRequest& request = call->request;
  const bool sends = !request.body.empty() || !request.form.empty() || !request.files.empty();
  const std::string method = request.method == "GET" && sends ? "POST" : request.method;
  if (!request.files.empty()) {
    parts = curl_mime_init(easy);
    auto add = [this](const std::string& name, const std::string& bytes) {
      curl_mimepart* part = curl_mime_addpart(parts);
      curl_mime_name(part, name.c_str());
      curl_mime_data(part, bytes.data(), bytes.size());
      return part;
    };
    for (auto& [name, value] : request.form) add(name, value);
    for (auto& given : request.files) {
      curl_mimepart* part = add(given.name, given.bytes);
      if (!given.fileName.empty()) curl_mime_filename(part, given.fileName.c_str());
      if (!given.type.empty()) curl_mime_type(part, given.type.c_str());
    }
    Set(CURLOPT_MIMEPOST, parts);
  } else if (sends || method == "POST" || method == "PUT") {
    // curl doesn't copy the POSTFIELDS, so the content has to live in the member `form` or in the
    // request until the transfer is over.
    if (request.body.empty()) form = Encode(request.form);
    const std::string& content = request.body.empty() ? form : request.body;
    Set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(content.size()));
    Set(CURLOPT_POSTFIELDS, content.c_str());
  }
  // With only a custom method name, curl would wait for the body of a HEAD reply, which never
  // comes. PUT is set up like a POST, and then just its method name is replaced.
  if (method == "HEAD") Set(CURLOPT_NOBODY, 1L);
  else if (method != "GET" && method != "POST") Set(CURLOPT_CUSTOMREQUEST, method.c_str());
}

void Transfer::SetHeaders() {
  const TextPairs& given = call->request.headers;
  auto add = [this](const std::string& line) { headers = curl_slist_append(headers, line.c_str()); };
  auto has = [&](std::string_view name, size_t from = 0) {
    return std::any_of(given.begin() + long(from), given.end(),
                       [&](auto& header) { return SameName(header.first, name); });
  };
  for (size_t i = 0; i < given.size(); ++i) {
    // Only the last header of a name is sent: "A: 1", "B: 2", "a: 3" become "B: 2", "a: 3".
    auto& [name, value] = given[i];
    if (!name.empty() && !has(name, i + 1)) add(HeaderLine(name, value));
  }
  if (!call->request.body.empty() && !has("Content-Type")) add("Content-Type: application/octet-stream");
  // Without an empty "Expect" header, curl would ask the server for permission before it sends a long body.
  if (!has("Expect")) add("Expect:");
  Set(CURLOPT_HTTPHEADER, headers);
}

size_t Transfer::OnHeader(char* bytes, size_t, size_t size, void* self) {
  static_cast<Transfer*>(self)->TakeHeader({bytes, size});
  return size;
}
size_t Transfer::OnBody(char* bytes, size_t, size_t size, void* self) {
  auto& transfer = *static_cast<Transfer*>(self);
  // curl keeps the bytes of a paused call and passes them again after Continue, so they must not
  // be stored here.
  if (!transfer.MayTake()) return CURL_WRITEFUNC_PAUSE;
  return transfer.Take({bytes, size}) ? size : CURL_WRITEFUNC_ERROR;
}
int Transfer::OnProgress(void* self, int64_t size, int64_t now, int64_t, int64_t sent) {
  auto& transfer = *static_cast<Transfer*>(self);
  if (std::exchange(transfer.seen, now + sent) != now + sent) transfer.last = Clock::now();
  if (size > 0) transfer.call->progress = float(now) / float(size);
  return 0;
}
// Called when a connection is ready but before the request is sent on it, so a refused server
// receives neither its headers nor its body.
int Transfer::OnConnected(void* self, char*, char*, int, int) {
  auto& transfer = *static_cast<Transfer*>(self);
  transfer.refused = !transfer.IsTrusted();
  return transfer.refused ? CURL_PREREQFUNC_ABORT : CURL_PREREQFUNC_OK;
}

void Transfer::TakeHeader(std::string_view line) {
  if (ended) return;
  std::lock_guard guard(call->lock);
  while (!line.empty() && (line.back() == '\r' || line.back() == '\n')) line.remove_suffix(1);
  const size_t colon = line.find(':');
  if (line.starts_with("HTTP/")) {
    call->reply.headers.clear();  // forgets the headers of the reply that has redirected the request
  } else if (colon != line.npos) {
    // In "Server:", nothing follows the colon, so the search returns npos; the minimum turns that
    // into the line's size, and the value becomes empty.
    const size_t start = std::min(line.find_first_not_of(" \t", colon + 1), line.size());
    call->reply.headers.emplace_back(line.substr(0, colon), line.substr(start));
  }
}

// Only the first call with a status above 0 has a lasting effect. After a failed connection the
// status stays 0, so `begun` stays false and the receiver isn't told of a beginning.
void Transfer::Begin() {
  std::lock_guard guard(call->lock);
  if (call->begun) return;
  if (easy) {
    long status = 0;
    curl_off_t length = -1;
    curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &status);
    curl_easy_getinfo(easy, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
    call->reply.status = int(status);
    call->length = length;
  }
  call->begun = call->reply.status > 0;
  if (!call->streams && call->length > 0) call->reply.body.reserve(std::min(size_t(call->length), MostKept));
}

bool Transfer::MayTake() {
  std::lock_guard guard(call->lock);
  // The transfer's own `held` stops ReadFile and the stall clock; the one in the call tells
  // Deliver to resume the transfer. The size is tested before a piece is added, so the waiting
  // bytes may exceed MostWaiting by one piece.
  held = call->held = call->streams && call->reply.body.size() >= MostWaiting;
  return !held;
}

bool Transfer::Take(std::string_view bytes) {
  if (ended) return true;
  Begin();
  std::lock_guard guard(call->lock);
  std::string& body = call->reply.body;
  if (!call->streams && body.size() + bytes.size() > MostKept) {
    body = {};
    return false;
  }
  body += bytes;
  if (call->watched) Schedule(call);
  return true;
}

bool Transfer::IsTrusted() {
  char* scheme = nullptr;
  curl_easy_getinfo(easy, CURLINFO_SCHEME, &scheme);
  if (scheme && SameName(scheme, "http")) return true;
  curl_tlssessioninfo* session = nullptr;
  curl_easy_getinfo(easy, CURLINFO_TLS_SSL_PTR, &session);
  if (!session || !session->internals) return false;
  X509* certificate = SSL_get0_peer_certificate(static_cast<SSL*>(session->internals));
  unsigned char* der = nullptr;
  // Given a null pointer, i2d_X509 allocates the buffer itself, which has to be freed below. The
  // certificate is only borrowed from the session and must not be freed.
  const int size = certificate ? i2d_X509(certificate, &der) : 0;
  if (size <= 0) return false;
  const std::string bytes(reinterpret_cast<char*>(der), size_t(size));
  OPENSSL_free(der);
  try {
    // An exception must not leave this function, because curl's C code is among its callers.
    return call->request.trust(bytes);
  } catch (...) {
    LogException("trust of a web request");
    return false;
  }
}

double Transfer::Patience() const {
  if (!easy || held || ended || call->request.stallLimit <= 0) return 1e6;
  // With a limit of 10 seconds and the last byte 4 seconds ago, 6 remain; the result is negative
  // once the limit has passed.
  return call->request.stallLimit - std::chrono::duration<double>(Clock::now() - last).count();
}

void Transfer::End(int curlResult) {
  Begin();
  if (curlResult == CURLE_OK) return End("");
  if (refused) return End("the server's certificate was refused");
  if (curlResult == CURLE_WRITE_ERROR) return End("the reply is too long");
  End(message[0] ? message.c_str() : curl_easy_strerror(CURLcode(curlResult)));
}

void Transfer::End(std::string error) {
  ended = true;
  {
    std::lock_guard guard(call->lock);
    call->reply.error = std::move(error);
  }
  // `ended` is set in the call only after `prepare` has returned, because Deliver moves the reply
  // away as soon as it sees the flag, while the worker may still be reading it.
  auto answer = [call = call] {
    std::lock_guard guard(call->lock);
    call->ended = true;
    Schedule(call);
  };
  if (!call->request.prepare) return answer();
  RunOnWorker([call = call, answer] {
    try {
      if (call->running) call->request.prepare(call->reply);
    } catch (...) {
      LogException("reply of a web request");
    }
    answer();
  });
}

}  // namespace sprout
