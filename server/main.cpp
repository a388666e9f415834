// The local back end on its own: server [--port N] [--data DIR] [--content DIR] [--open] [--can-fail]
#include <csignal>
#include <cstring>

#include "Server.h"
#include "engine/core/Common.h"

int main(int count, char** arguments) {
  using namespace sprout;
  ServerSetup setup;
  for (int i = 1; i < count; ++i) {
    const std::string_view name = arguments[i];
    const char* value = i + 1 < count ? arguments[i + 1] : "";
    if (name == "--open") setup.loopback = false;
    else if (name == "--can-fail") setup.canFail = true;
    else if (name == "--port") setup.port = atoi(value), ++i;
    else if (name == "--data") setup.dataFolder = value, ++i;
    else if (name == "--content") setup.contentFolder = value, ++i;
    else return fmt::print(stderr, "unknown option {}\n", name), 2;
  }
  // Blocked before the server's threads begin, so that this one alone takes the signal.
  sigset_t end;
  sigemptyset(&end);
  sigaddset(&end, SIGINT);
  sigaddset(&end, SIGTERM);
  pthread_sigmask(SIG_BLOCK, &end, nullptr);
  auto server = StartServer(std::move(setup));
  if (!server) return fmt::print(stderr, "{}\n", server.error().detail), 1;
  fmt::print("{}\n", (*server)->Address());
  fflush(stdout);
  int signal;
  sigwait(&end, &signal);
}
