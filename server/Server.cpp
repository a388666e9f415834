/*
 * Runs an HTTPS server on a data folder and answers from the back ends or with files. Start
 * prepares the folder, store, certificate and port, and opens the connections last, because their
 * callbacks use all the rest. Refuse can turn a long request away by its head; otherwise the
 * request goes through Answer, Serve and Find. Tests can set a failure that changes the
 * certificate, delays replies or damages them; the threads share it under `failureMutex`.
 */
#include "Server.h"

#include <sys/stat.h>

#include <csignal>
#include <fstream>
#include <random>
#include <sstream>

#include "BackEnds.h"
#include "Certificate.h"
#include "Connections.h"
#include "Limits.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/files/FolderLock.h"

namespace sprout {
using namespace server;
namespace {

std::string TypeOf(const std::string& path) {
  static const std::map<std::string, const char*> types{{".htm", "text/html; charset=utf-8"},
                                                        {".css", "text/css"},
                                                        {".png", "image/png"},
                                                        {".jpg", "image/jpeg"},
                                                        {".json", "application/json"},
                                                        {".mp3", "audio/mpeg"},
                                                        {".mp4", "video/mp4"}};
  const auto found = types.find(Paths::Ending(path));
  return found == types.end() ? "application/octet-stream" : found->second;
}

Response Whole(int status, std::string type, std::string text) {
  // The size has to be taken before `text` is moved into the stream.
  const auto size = std::ssize(text);
  return {.status = status,
          .type = std::move(type),
          .content = std::make_shared<std::istringstream>(std::move(text)),
          .length = size,
          .memory = size};
}

// Creates the response with a file, or with the part of it that the client wants.
Response Part(std::shared_ptr<std::istream> file, std::string type, std::string_view range) {
  file->seekg(0, std::ios::end);
  const auto size = static_cast<int64_t>(file->tellg());
  file->seekg(0);
  Response response{.type = std::move(type), .content = std::move(file)};
  // tellg returns -1 if it fails; such a file counts as empty.
  ChooseRange(range, std::max<int64_t>(size, 0), response);
  return response;
}

// Damages a response on purpose, so that tests can check how clients react.
void Spoil(Response& response, ServerFailure fails) {
  std::string bytes(static_cast<size_t>(response.length), '\0');
  response.content->read(bytes.data(), response.length);
  // `length` keeps its value in both cases. A reply of 1000 bytes that is cut off still has the
  // length 1000, but its stream ends after 500. Otherwise each byte is changed, for example 0x41
  // to 0x14, and their number stays right.
  if (fails == ServerFailure::CutOff) bytes.resize(bytes.size() / 2);
  else
    for (char& c : bytes) c ^= 0x55;
  response.content = std::make_shared<std::istringstream>(std::move(bytes));
}

// Takes only the fields of the query; Answer adds those of the body. `header` and `isGone` refer
// to the connection, so the request must not outlive it.
Request RequestOf(const Connection& connection) {
  const Head& head = connection.Request();
  return {.method = head.method[0],
          .target = head.target,
          .path = head.path,
          .address = connection.address,
          .values = head.query,
          .files = {},
          .header = [&head](const char* name) { return head.Header(name); },
          .isGone = [&connection] { return connection.isGone.load(); }};
}

}  // namespace

struct LocalServer::Body {
  ServerSetup setup;
  FolderLock lock;
  std::unique_ptr<BackEnds> backEnds;
  // `expired` and `other` are empty until the first call of SetFailure.
  Certificate certificate, expired, other;
  std::string der, login;
  int port = 0;
  std::optional<Connections> connections;  // all connections; empty while the server is stopped

  struct {
    ServerFailure kind = ServerFailure::None;
    std::string path;
    int times = 0;
    double seconds = 0;
  } failure;
  // Counts the calls of SetFailure. So a delayed reply notices a new call even if it sets the same
  // failure again.
  int failureCalls = 0;
  std::mutex failureMutex;
  std::condition_variable ending;
  bool ended = false;

  Result<void> Start();
  void Stop();
  const Certificate& Shown();
  void SetFailure(ServerFailure kind, std::string path, int times, double seconds);
  ServerFailure NextFailure(const std::string& path);

  std::optional<Response> Refuse(const Connection& connection);
  Response Answer(Connection& connection);
  Response Serve(Request request);
  Response Find(Request request, bool refuse);
};

Result<void> LocalServer::Body::Start() {
  if (auto made = CreateFolder(setup.dataFolder); !made) return made;
  auto locked = LockFolder(setup.dataFolder);
  if (!locked) return locked.error();
  lock = *locked;
  // Closes the folder to other users of the machine before the store and the certificate's key are
  // opened in it.
  chmod(setup.dataFolder.c_str(), 0700);
  auto opened = Store::Open(setup.dataFolder, setup.loopback ? 0 : setup.keptFromGuests);
  if (!opened) return opened.error();
  auto loaded = LoadCertificate(setup.dataFolder);
  if (!loaded) return loaded.error();
  // A private server makes a new certificate at each start, because the application would refuse an expired
  // one. The key stays the same, because the application stores it.
  certificate = setup.isPrivate ? MakeCertificate(loaded->key) : *loaded;
  der = certificate.Der();
  // The port from the setup wins over the stored one. atoi makes 0 from a text without a number,
  // and 0 means that there is no port yet.
  const int stored = atoi(opened->Recall("port").c_str()), wanted = setup.port ? setup.port : stored;
  // A negative value means that no port is open yet. The next steps try the wanted port, then the
  // stored one again as long as `waitForPort` returns true, then up to 100 random ports from
  // 20,000 to 29,999. A port from the setup is never replaced by another; if it is taken, the
  // start fails.
  int listening = wanted ? Listen(setup.loopback, wanted) : -1;
  if (listening < 0 && setup.port)
    return Error{"端口已被占用", fmt::format("cannot listen on port {}", setup.port)};
  while (listening < 0 && stored && setup.waitForPort && setup.waitForPort(stored))
    listening = Listen(setup.loopback, stored);
  // Chooses a port that the system doesn't give to outgoing connections by default. So the port is probably
  // free at later starts, too.
  for (int tries = 0; listening < 0 && tries < 100; ++tries)
    listening = Listen(setup.loopback, 20'000 + static_cast<int>(std::random_device()() % 10'000));
  if (listening < 0) return Error{"无法启动本地服务", "cannot listen on any port"};
  port = PortOf(listening);
  // Other devices may know the stored port from when this server ran alone. So the application doesn't
  // replace it if it has to use another one for once.
  if (!stored || !setup.isPrivate) opened->Remember("port", std::to_string(port));
  // The store moves into the back ends here, so the port has to be remembered before this line.
  backEnds = std::make_unique<BackEnds>(setup, std::move(*opened), der, std::to_string(port));
  if (setup.isPrivate) login = "application:" + NewPassword();
  // Ignores the signal SIGPIPE. Otherwise the program would end when it writes to a connection that the
  // client has closed.
  signal(SIGPIPE, SIG_IGN);
  // The encryption gets a function instead of a certificate, so that SetFailure can change the
  // certificate while the server runs. `login` must be set by now, because the listener receives
  // it here.
  connections.emplace(
      Listener{listening, MakeEncryption([this]() -> auto& { return Shown(); }), setup.patience, login},
      Service{std::bind_front(&Body::Refuse, this), std::bind_front(&Body::Answer, this)});
  return {};
}

void LocalServer::Body::Stop() {
  {
    // Sets `ended` under the mutex, so that NextFailure can't miss the change between its check
    // and its wait. Otherwise a delayed reply could sleep for its full time while the server
    // stops.
    std::lock_guard hold(failureMutex);
    ended = true;
  }
  ending.notify_all();
  if (backEnds) backEnds->RefuseAll();
  connections.reset();
}

// The reference stays valid after the mutex is released: `certificate` is set before the
// connections start, and the other two are made once, before a failure that shows them becomes
// visible to other threads.
const Certificate& LocalServer::Body::Shown() {
  std::lock_guard hold(failureMutex);
  if (failure.kind == ServerFailure::ExpiredCertificate) return expired;
  if (failure.kind == ServerFailure::OtherCertificate) return other;
  return certificate;
}

void LocalServer::Body::SetFailure(ServerFailure kind, std::string path, int times, double seconds) {
  // Shown locks the same mutex, which can't be locked twice by one thread, so both calls are
  // outside the block. Comparing addresses is enough, because each certificate has its own member.
  const Certificate* before = &Shown();
  {
    std::lock_guard hold(failureMutex);
    failure = {kind, std::move(path), times, seconds};
    ++failureCalls;
    // Makes both certificates once and keeps them. The first has the usual key but a period that
    // is over, from -30 to -1; the second has a new key and a period around the present, from -1
    // to 30.
    if (!expired.key) {
      expired = MakeCertificate(certificate.key, -30, -1);
      other = MakeCertificate(NewKey(), -1, 30);
    }
  }
  ending.notify_all();
  // Closes the connections if the server now uses another certificate, because clients see it only when they
  // connect again.
  if (before != &Shown()) connections->Renew();
}

// Uses up one of the failure's times if the path matches; an empty `failure.path` matches every
// path. The certificate failures are counted here too, but Shown ignores the count, so they last
// until the next SetFailure.
ServerFailure LocalServer::Body::NextFailure(const std::string& path) {
  std::unique_lock hold(failureMutex);
  if (failure.times < 1 || path.find(failure.path) == path.npos) return ServerFailure::None;
  --failure.times;
  // Copied because the wait releases the mutex, and SetFailure may replace `failure` in the
  // meantime.
  const ServerFailure kind = failure.kind;
  if (kind == ServerFailure::Late)
    ending.wait_for(hold, std::chrono::duration<double>(failure.seconds),
                    [this, call = failureCalls] { return ended || call != failureCalls; });
  return kind;
}

// Checks the headers of a long request before its body is read. Returns nothing if the request is allowed,
// otherwise a response with the same error as for a short request.
std::optional<Response> LocalServer::Body::Refuse(const Connection& connection) {
  // A body that fits is allowed. With room for 1000 bytes, a length of 2000 gets the status 413.
  // With no room at all, a length up to LargestText is served without its body, so that the back
  // end itself answers with its error.
  const int64_t length = connection.Request().length, room = backEnds->RoomFor(RequestOf(connection));
  if (length <= room) return {};
  if (room || length > LargestText) return Response{.status = 413};
  return Serve(RequestOf(connection));
}

Response LocalServer::Body::Answer(Connection& connection) {
  Request request = RequestOf(connection);
  const std::string type = request.header("Content-Type");
  // The body's fields join those of the query. A body that can't be read ends here, so it uses up
  // none of the failure's times.
  if (request.method == 'P' && !ReadBody(type, connection.TakeBody(), request.values, request.files))
    return {.status = 400};
  return Serve(std::move(request));
}

Response LocalServer::Body::Serve(Request request) {
  // Comes before NextFailure, so that this request is neither hit by the current failure nor
  // counted for it.
  if (setup.canFail && request.path == "/test/fail") {
    const auto value = [&](const char* name) {
      const auto found = request.values.find(name);
      return found == request.values.end() ? std::string() : found->second;
    };
    const auto number = [&](const char* name) { return atof(value(name).c_str()); };
    // The values "failure=2", "path=/a" and "times=3" cut off the next three replies to paths that
    // contain "/a". Missing numbers count as 0, so a request without values sets
    // ServerFailure::None and ends the current failure.
    SetFailure(static_cast<ServerFailure>(number("failure")), value("path"),
               std::max(1, static_cast<int>(number("times"))), number("seconds"));
    return {};
  }
  const ServerFailure fails = NextFailure(request.path);
  if (fails == ServerFailure::ErrorPage)
    return Whole(500, "text/html", "<html><h1>Internal Server Error</h1></html>");
  // The back end has already handled the request when Spoil damages the reply, so changes such as
  // saved progress remain. With ErrorPage, it doesn't get the request at all.
  Response response = Find(std::move(request), fails == ServerFailure::WrongSignature);
  if (response.content && (fails == ServerFailure::CutOff || fails == ServerFailure::WrongBytes))
    Spoil(response, fails);
  return response;
}

Response LocalServer::Body::Find(Request request, bool refuse) {
  const std::string range = request.header("Range");
  if (const BackEndPlace* place = BackEnds::PlaceOf(request.path)) {
    // Has to be read before the request moves into Ask.
    const bool mayCompress =
        !setup.isPrivate && request.header("Accept-Encoding").find("gzip") != std::string::npos;
    Reply reply = backEnds->Ask(*place, std::move(request), refuse);
    const bool compresses = mayCompress && reply.text.size() > LargestUncompressed;
    // Packs the text before Whole measures it, so that `length` is the number of packed bytes.
    if (compresses) reply.text = Gzip(std::move(reply.text));
    Response response = Whole(reply.found ? 200 : 404, "application/json", std::move(reply.text));
    response.isCompressed = compresses;
    return response;
  }
  // `refuse` has no effect on files: they are sent as usual, although the request has used up one
  // of the failure's times.
  const std::string path = backEnds->FileAt(request);
  auto file = std::make_shared<std::ifstream>(path, std::ios::binary);
  if (*file) return Part(std::move(file), TypeOf(path), range);
  backEnds->LogMissing(request.path);
  return {.status = 404};
}

LocalServer::LocalServer(std::unique_ptr<Body> body) : body(std::move(body)) {}
// Stop has to run before the members are destroyed. They go in reverse order, so the mutex and
// `ending` would disappear before the connections whose threads use them.
LocalServer::~LocalServer() { body->Stop(); }

int LocalServer::Port() const { return body->port; }
std::string LocalServer::Address() const {
  return fmt::format("https://{}127.0.0.1:{}", body->login.empty() ? "" : body->login + "@", body->port);
}
const std::string& LocalServer::CertificateDer() const { return body->der; }

void LocalServer::Fail(ServerFailure failure, std::string path, int times, double seconds) {
  if (body->setup.canFail) body->SetFailure(failure, std::move(path), times, seconds);
}

Result<std::unique_ptr<LocalServer>> StartServer(ServerSetup setup) {
  if (setup.dataFolder.empty()) setup.dataFolder = Paths::Join(Folders::Data(), "server");
  if (setup.contentFolder.empty())
    setup.contentFolder = Paths::Join(Paths::Folder(Folders::BuiltIn()), "catalogue");
  auto body = std::make_unique<LocalServer::Body>();
  body->setup = std::move(setup);
  // After a failed start there is nothing to stop, because Start creates the connections in its
  // last step.
  if (auto started = body->Start(); !started) return started.error();
  // The constructor is private, so std::make_unique can't call it; this function can, as a friend.
  return std::unique_ptr<LocalServer>(new LocalServer(std::move(body)));
}

}  // namespace sprout
