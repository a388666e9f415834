#include "engine/app/App.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/web/Web.h"
#include "net/ErrorReports.h"
#include "platform/BuildSettings.h"
#include "server/Server.h"

namespace sprout {

// A build without servers brings them along: its addresses lie in a domain that is answered on this machine.
static std::unique_ptr<LocalServer> server;

static StartWork backEnds(0, [] {
  if (Setting{"domain"}.Text() != "sprout.test") return;
  auto started = StartServer({.dataFolder = Paths::Join(Folders::Data(), "server")});
  if (!started) return LogError("the local back end does not start: {}", started.error().detail);
  server = std::move(*started);
  RouteDomain("sprout.test", server->Address(),
              [own = server->CertificateDer()](std::string_view der) { return der == own; });
  StartErrorReports();
});

}  // namespace sprout
