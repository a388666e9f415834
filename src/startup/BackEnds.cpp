#include "startup/BackEnds.h"

#include <future>

#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"
#include "engine/files/FolderLock.h"
#include "engine/web/Web.h"
#include "net/ApiClient.h"
#include "platform/BuildSettings.h"
#include "resources/FileUtil.h"
#include "server/Server.h"

namespace sprout {

// In builds that use no remote servers, this server answers the requests to the domain "sprout.test". It runs
// within the application's process, and starts on another thread while the window opens.
static std::unique_ptr<LocalServer> server;
static std::future<Result<std::unique_ptr<LocalServer>>> starting;

constexpr char ServerHasFolder[] =
    "家里的服务器正在这台电脑上运行。\n启动应用时请加上 --server "
    "和服务器窗口里的那一行地址，或者先关掉服务器。";

static std::string OwnFolder() { return Paths::Join(Folders::Data(), "server"); }

// The computer stands in for the phone: it shows the text messages that the local server would send to the
// phone.
static void DeliverTextMessage(const std::string& mobile, const std::string& text) {
  LogInfo("text message: {}", text);
  RunOnMain([=] { HostDevice::Get().Call("ReceiveTextMessage", std::array{Value(mobile), Value(text)}); });
}

static void UseSharedServer(const std::string& shared) {
  isServerShared = true;
  const size_t mark = std::min(shared.find('#'), shared.size());
  if (mark == shared.size()) LogError("--server needs the whole line that the server prints");
  RouteDomain(
      "sprout.test", shared.substr(0, mark),
      [fingerprint = shared.substr(mark)](std::string_view der) { return "#" + Sha256(der) == fingerprint; });
}

void BeginBackEnds(const std::string& shared) {
  if (Setting{"domain"}.Text() != "sprout.test") return;
  if (!shared.empty()) return UseSharedServer(shared);
  starting = std::async(std::launch::async, [folder = OwnFolder()] {
    return StartServer({.dataFolder = folder,
                        // Only programs of the same user may send requests to this server.
                        .isPrivate = true,
                        .canFail = ownBackEndsMayFail,
                        .message = DeliverTextMessage});
  });
}

LocalServer* OwnBackEnds() { return server.get(); }

void EndBackEnds() {
  // Waits for a server that is still starting, because the application may end before ConnectBackEnds is
  // called.
  starting = {};
  server.reset();
}

Result<void> ConnectBackEnds() {
  if (!starting.valid()) return {};
  auto started = starting.get();
  if (!started) {
    LogError("the local back end does not start: {}", started.error().detail);
    if (auto mayUse = CheckAccess(OwnFolder()); !mayUse) return mayUse;
    if (!LockFolder(OwnFolder())) return Error{ServerHasFolder, started.error().detail};
    if (started.error().message == DataIsNewer) return started.error();
    if (FileUtil::IsDiskFull()) return Error{std::string(FileUtil::DiskIsFull), started.error().detail};
    return {};
  }
  server = std::move(*started);
  RouteDomain("sprout.test", server->Address(),
              [own = server->CertificateDer()](std::string_view der) { return der == own; });
  return {};
}

}  // namespace sprout
