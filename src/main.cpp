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
  SetLogLevel(LogKind::Error);  // prints errors only; the tools print everything
  auto settings = App::ReadArguments(count, arguments);
  auto started = settings ? Application::Start(*settings) : Result<void>(settings.error());
  if (!started) {
    std::fprintf(stderr, "%s\n", started.error().detail.c_str());
    if (!settings) return 1;
    Application::Explain(*settings, started.error());  // a window, because parents don't see the terminal
  }
  App::Run();
  Application::Stop();
  return started ? 0 : 1;
}
