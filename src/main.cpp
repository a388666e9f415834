#include <cstdio>

#include "engine/app/App.h"

int main(int count, char** arguments) {
  using namespace sprout;
  auto settings = App::ReadArguments(count, arguments);
  auto started = settings ? App::Start(*settings) : Result<void>(settings.error());
  if (!started) {
    std::fprintf(stderr, "%s\n", started.error().detail.c_str());
    return 1;
  }
  App::Run();
  App::Stop();
}
