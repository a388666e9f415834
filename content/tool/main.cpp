// Turns the sources in content/ and assets/ into the built-in folder and the lists that the local server
// hands out. Runs in the project's top folder:
//   pack TARGET NPM_FOLDER [DEPENDENCY_FILE]
#include <sys/resource.h>

#include <csignal>
#include <filesystem>
#include <fstream>

#include "Script.h"

using namespace sprout;

int main(int count, char** arguments) {
  if (count < 3) {
    fmt::print(stderr, "pack TARGET NPM_FOLDER [DEPENDENCY_FILE]\n");
    return 2;
  }
  auto start = std::chrono::steady_clock::now();
  std::string target = arguments[1];
  auto planned = pack::RunScripts("content/all.lua", target, arguments[2]);
  if (!planned) {
    fmt::print(stderr, "{}\n", planned.error().message);
    return 1;
  }
  pack::Plan* plan = planned->get();
  size_t all = plan->paths.size();
  std::signal(SIGPIPE, SIG_IGN);    // an encoder that has failed is reported as such
  setpriority(PRIO_PROCESS, 0, 5);  // workers and the programs that they start give way to everything else
  auto made = pack::Workshop(target).Make(std::move(plan->recipes));
  if (!made) {
    fmt::print(stderr, "{}\n", made.error().message);
    return 1;
  }
  if (count > 3) {
    std::ofstream list(arguments[3]);
    list << target << "/content.made:";
    for (const std::string& source : plan->sources) {
      std::string path = std::filesystem::absolute(source).string();
      for (size_t at = 0; (at = path.find(' ', at)) != std::string::npos; at += 2) path.insert(at, "\\");
      list << " \\\n  " << path;
    }
    list << '\n';
  }
  std::chrono::duration<double> seconds = std::chrono::steady_clock::now() - start;
  fmt::print("content: {} of {} files made in {:.1f} s\n", *made, all, seconds.count());
}
