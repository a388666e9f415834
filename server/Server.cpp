#include "Server.h"

#include <httplib.h>

#include <sys/stat.h>

#include <fstream>
#include <sstream>

#include "BackEnds.h"
#include "Certificate.h"
#include "Connections.h"
#include "Limits.h"
#include "RequestReader.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/files/FolderLock.h"

namespace sprout {
using namespace server;
namespace {

constexpr int WaitingConnections = 1024;  // that the system has accepted for us

std::string Scrambled(std::string text) {
  for (char& c : text) c ^= 0x55;
  return text;
}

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

// Streams the content, or the part of it that was asked for.
void Send(std::shared_ptr<std::istream> content, const std::string& type, ServerFailure fails,
          const httplib::Request& request, httplib::Response& response) {
  content->seekg(0, std::ios::end);
  const auto size = static_cast<int64_t>(content->tellg());
  if (size <= 0) return response.set_content("", type);
  // The library sends what was asked for, even if there is less.
  auto& ranges = const_cast<httplib::Request&>(request).ranges;
  if (ranges.size() > 1) ranges.clear();  // the same part could be asked for a thousand times
  for (auto& [first, last] : ranges) {
    const bool isEnd = first < 0 && last >= 0;  // "-5" stands for the last five bytes
    if (first >= size || (isEnd && !last)) {
      response.status = 416;
      return response.set_content("", type);
    }
    last = std::min(last, isEnd ? size : size - 1);
  }
  response.set_content_provider(static_cast<size_t>(size), type,
                                [content, fails](size_t offset, size_t length, httplib::DataSink& sink) {
                                  std::string piece(std::min<size_t>(length, 64 << 10), '\0');
                                  if (fails == ServerFailure::CutOff) piece.resize(length / 2);
                                  content->seekg(static_cast<std::streamoff>(offset));
                                  content->read(piece.data(), static_cast<std::streamsize>(piece.size()));
                                  if (!*content) return false;
                                  if (fails == ServerFailure::WrongBytes) piece = Scrambled(std::move(piece));
                                  sink.write(piece.data(), piece.size());
                                  return fails != ServerFailure::CutOff;
                                });
}

// The library accepts connections and understands requests; `Connections` decides when each is served.
class Http : public httplib::SSLServer {
 public:
  Http(const Certificate& certificate, double patience)
      : SSLServer(certificate.body.get(), certificate.key.get()), patience(patience) {
    struct AtOnce : httplib::TaskQueue {
      explicit AtOnce(Http& http) : http(http) {}
      void enqueue(std::function<void()> job) override { job(); }
      void shutdown() override {}
      void on_idle() override { http.connections->EndSilent(); }
      Http& http;
    };
    new_task_queue = [this] { return new AtOnce(*this); };
    set_idle_interval(1);
  }

  std::optional<Connections> connections;  // while the server runs

  bool Serve(Connection& connection) {
    bool isLast = false;
    connection.ExpectRequest();
    try {
      return process_request(connection, false, isLast,
                             [&](httplib::Request& request) { connection.Mark(request); }) &&
             !isLast && !connection.IsRefused();
    } catch (const std::exception& error) {
      LogWarning("the local server gave up a request: {}", error.what());
      return false;
    }
  }

 private:
  const double patience;
  bool process_and_close_socket(socket_t socket) override {
    connections->Add(std::make_unique<Connection>(ssl_context(), socket, patience));
    return true;
  }
};

}  // namespace

struct LocalServer::Body {
  ServerSetup setup;
  FolderLock lock;
  std::unique_ptr<BackEnds> backEnds;
  Certificate certificate, expired, other;
  std::string der;
  RequestReader reader;
  std::unique_ptr<Http> http;
  int port = 0, listening = -1;
  std::thread thread;

  struct {
    ServerFailure kind = ServerFailure::None;
    std::string path;
    int times = 0;
    double seconds = 0;
  } failure;
  int failureCalls = 0;
  std::mutex failureMutex;
  std::condition_variable ending;
  bool ended = false;

  Result<void> Start();
  void Stop();
  const Certificate& Shown();
  void SetFailure(ServerFailure kind, std::string path, int times, double seconds);
  ServerFailure NextFailure(const std::string& path);

  void Serve(const httplib::Request& from, Request request, httplib::Response& response);
};

Result<void> LocalServer::Body::Start() {
  if (auto made = CreateFolder(setup.dataFolder); !made) return made;
  auto locked = LockFolder(setup.dataFolder);
  if (!locked) return locked.error();
  lock = *locked;
  chmod(setup.dataFolder.c_str(), 0700);
  auto opened = Store::Open(setup.dataFolder);
  if (!opened) return opened.error();
  auto loaded = LoadCertificate(setup.dataFolder);
  if (!loaded) return loaded.error();
  certificate = *loaded;
  der = certificate.Der();
  http = std::make_unique<Http>(certificate, setup.patience);
  http->set_keep_alive_timeout(SilenceSeconds);  // only told to clients, as the next one
  http->set_keep_alive_max_count(INT32_MAX);
  http->set_tcp_nodelay(true);
  // Without sharing the port, which would split the requests between two servers.
  http->set_socket_options([this](int socket) {
    const int yes = 1;
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    listening = socket;
  });
  http->set_default_headers({{"X-Content-Type-Options", "nosniff"}});
  reader.Attach(
      *http, [this](const Request& head) { return backEnds->TakesFiles(head); },
      std::bind_front(&Body::Serve, this));

  SSL_CTX* context = http->ssl_context();
  SSL_CTX_set_session_cache_mode(context, SSL_SESS_CACHE_OFF);  // so that clients see every certificate
  SSL_CTX_set_options(context, SSL_OP_NO_TICKET);
  SSL_CTX_set_num_tickets(context, 0);
  SSL_CTX_set_cert_cb(
      context,
      [](SSL* ssl, void* self) {
        const Certificate& shown = static_cast<Body*>(self)->Shown();
        return SSL_use_certificate(ssl, shown.body.get()) && SSL_use_PrivateKey(ssl, shown.key.get()) ? 1 : 0;
      },
      this);
  SSL_CTX_clear_mode(context, SSL_MODE_AUTO_RETRY);  // the time also passes for what is no request

  const std::string host = setup.loopback ? "127.0.0.1" : "0.0.0.0";
  port = setup.port ? setup.port : atoi(opened->Recall("port").c_str());
  if (!port || !http->bind_to_port(host, port)) {
    if (setup.port) return Error{"端口已被占用", fmt::format("cannot listen on port {}", setup.port)};
    port = http->bind_to_any_port(host);
    if (port <= 0) return Error{"无法启动本地服务", "cannot listen on any port"};
  }
  listen(listening, WaitingConnections);
  opened->Remember("port", std::to_string(port));
  backEnds = std::make_unique<BackEnds>(setup, std::move(*opened), der, std::to_string(port));
  http->connections.emplace([this](Connection& connection) { return http->Serve(connection); });
  thread = std::thread([this] { http->listen_after_bind(); });
  return {};
}

void LocalServer::Body::Stop() {
  {
    std::lock_guard hold(failureMutex);
    ended = true;
  }
  ending.notify_all();
  if (!thread.joinable()) return;
  while (!http->is_running()) std::this_thread::yield();  // it may still be starting
  http->stop();
  thread.join();
  http->connections.reset();
}

const Certificate& LocalServer::Body::Shown() {
  std::lock_guard hold(failureMutex);
  if (failure.kind == ServerFailure::ExpiredCertificate) return expired;
  if (failure.kind == ServerFailure::OtherCertificate) return other;
  return certificate;
}

void LocalServer::Body::SetFailure(ServerFailure kind, std::string path, int times, double seconds) {
  const Certificate* before = &Shown();
  {
    std::lock_guard hold(failureMutex);
    failure = {kind, std::move(path), times, seconds};
    ++failureCalls;
    if (!expired.key) {
      expired = MakeCertificate(certificate.key, -30, -1);
      other = MakeCertificate(NewKey(), -1, 30);
    }
  }
  ending.notify_all();
  if (before != &Shown()) http->connections->EndAll();  // so that clients connect anew and see it
}

ServerFailure LocalServer::Body::NextFailure(const std::string& path) {
  std::unique_lock hold(failureMutex);
  if (failure.times < 1 || path.find(failure.path) == path.npos) return ServerFailure::None;
  --failure.times;
  const ServerFailure kind = failure.kind;
  if (kind == ServerFailure::Late)
    ending.wait_for(hold, std::chrono::duration<double>(failure.seconds),
                    [this, call = failureCalls] { return ended || call != failureCalls; });
  return kind;
}

void LocalServer::Body::Serve(const httplib::Request& from, Request request, httplib::Response& response) {
  if (setup.canFail && from.path == "/test/fail") {
    const auto number = [&](const char* name) { return atof(from.get_param_value(name).c_str()); };
    return SetFailure(static_cast<ServerFailure>(number("failure")), from.get_param_value("path"),
                      std::max(1, static_cast<int>(number("times"))), number("seconds"));
  }
  const ServerFailure fails = NextFailure(from.path);
  if (fails == ServerFailure::ErrorPage) {
    response.status = 500;
    return response.set_content("<html><h1>Internal Server Error</h1></html>", "text/html");
  }
  if (const BackEndPlace* place = BackEnds::PlaceOf(from.path)) {
    Reply reply = backEnds->Ask(*place, std::move(request), fails == ServerFailure::WrongSignature);
    if (!reply.found) response.status = 404;
    return Send(std::make_shared<std::istringstream>(std::move(reply.text)), "application/json", fails, from,
                response);
  }
  const std::string path = backEnds->FileAt(from.path);
  auto file = std::make_shared<std::ifstream>(path, std::ios::binary);
  if (*file) return Send(std::move(file), TypeOf(path), fails, from, response);
  backEnds->LogMissing(from.path);
  response.status = 404;
}

LocalServer::LocalServer(std::unique_ptr<Body> body) : body(std::move(body)) {}
LocalServer::~LocalServer() { body->Stop(); }

int LocalServer::Port() const { return body->port; }
std::string LocalServer::Address() const { return fmt::format("https://127.0.0.1:{}", body->port); }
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
  if (auto started = body->Start(); !started) return started.error();
  return std::unique_ptr<LocalServer>(new LocalServer(std::move(body)));
}

}  // namespace sprout
