// Runs the local server as a separate program.
#include <csignal>
#include <cstring>

#include <malloc.h>
#include <sys/resource.h>

#include "Limits.h"
#include "Server.h"
#include "engine/core/Common.h"
#include "engine/core/Log.h"
#include "engine/files/Digest.h"

constexpr char Help[] = R"(server [OPTION…]    runs the local back end and prints its address
  --port N         the port; otherwise the one of the last run. If another program uses that one, the server
                   waits for it for up to 70 seconds, and then chooses a new one
  --data DIR       the folder with accounts, progress, uploads and the certificate; otherwise that of the
                   application on this computer
  --content DIR    the folder with lists and packages; otherwise those from the build
  --open           lets other computers use the server, too
  --can-fail       lets tests make requests fail, with POST /test/fail
)";

int main(int count, char** arguments) {
  using namespace sprout;
  ServerSetup setup;
  for (int i = 1; i < count; ++i) {
    const std::string_view name = arguments[i];
    const char* value = i + 1 < count ? arguments[i + 1] : "";
    if (name == "--help") {
      fputs(Help, stdout);
      return 0;
    }
    if (name == "--open") setup.loopback = false;
    else if (name == "--can-fail") setup.canFail = true;
    else if (name == "--port") {
      setup.port = atoi(value);
      ++i;
    } else if (name == "--data") {
      setup.dataFolder = value;
      ++i;
    } else if (name == "--content") {
      setup.contentFolder = value;
      ++i;
    } else {
      fmt::print(stderr, "unknown option {}; --help lists all options\n", name);
      return 2;
    }
  }
  // Each thread has its own memory pool, which keeps the memory of the thread's largest request. So the
  // number of these pools is limited.
  mallopt(M_ARENA_MAX, 2);
  mallopt(M_MMAP_THRESHOLD, 128 << 10);
  // Allows the program to open more files, because each connection counts as one.
  rlimit files{};
  getrlimit(RLIMIT_NOFILE, &files);
  files.rlim_cur = std::min<rlim_t>(files.rlim_max, server::OpenFiles);
  setrlimit(RLIMIT_NOFILE, &files);
  // Blocks the signals that end the program before the server starts its threads. The threads inherit this,
  // so that only this thread receives the signals.
  sigset_t end;
  sigemptyset(&end);
  sigaddset(&end, SIGINT);
  sigaddset(&end, SIGTERM);
  pthread_sigmask(SIG_BLOCK, &end, nullptr);
  constexpr timespec Second{1, 0};
  // Other devices know the port. If it belonged to a connection of another program, the system keeps it
  // occupied for a minute after the connection has ended.
  setup.waitForPort = [&, seconds = 70](int port) mutable {
    if (seconds == 70) fmt::print(stderr, "waiting for port {}, which another program uses\n", port);
    if (sigtimedwait(&end, nullptr, &Second) > 0) exit(0);
    return --seconds >= 0;
  };
  auto server = StartServer(std::move(setup));
  if (!server) {
    fmt::print(stderr, "{}\n", server.error().detail);
    return 1;
  }
  fmt::print("{}#{}\n", (*server)->Address(), Sha256((*server)->CertificateDer()));
  fflush(stdout);
  while (sigtimedwait(&end, nullptr, &Second) < 0) DeliverLog();
}
