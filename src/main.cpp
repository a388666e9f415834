#include <cstdio>

#include "Application.h"
#include "engine/app/App.h"
#include "engine/app/Help.h"
#include "engine/core/Log.h"

int main(int count, char** arguments) {
  using namespace sprout;
  if (AsksForHelp(count, arguments)) {
    std::printf("sprout [OPTION…]    starts the application\n%s", AppOptionsHelp);
    return 0;
  }
  SetLogLevel(LogKind::Error);  // the application prints only errors; the tools print all messages of the log
  auto settings = App::ReadArguments(count, arguments);
  auto started = settings ? Application::Start(*settings) : Result<void>(settings.error());
  if (!started) {
    std::fprintf(stderr, "%s\n", started.error().detail.c_str());
    if (!settings) return 1;
    // Explains the error in a window, because parents don't see the terminal.
    Application::Explain(*settings, started.error());
  }
  App::Run();
  Application::Stop();
  return started ? 0 : 1;
}
