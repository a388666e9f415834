// Turns the sources in content/ and assets/ into the built-in folder and the lists that the local server
// returns. It must run in the project's top folder:
//   pack TARGET NPM_FOLDER [DEPENDENCY_FILE]
//   pack --print PATH NPM_FOLDER     only prints the text of one file
#include <sys/resource.h>

#include <csignal>
#include <filesystem>

#include "Script.h"

using namespace sprout;

namespace {

int Print(const pack::Plan& plan, const std::string& path) {
  auto recipe = std::ranges::find(plan.recipes, path, &pack::Recipe::path);
  if (recipe == plan.recipes.end()) {
    fmt::print(stderr, "no script makes the file {}\n", path);
    return 1;
  }
  fmt::print("{}", recipe->text);
  return 0;
}

// Escapes the spaces in a path for a dependency file.
std::string Escaped(std::string path) {
  for (size_t at = 0; (at = path.find(' ', at)) != std::string::npos; at += 2) path.insert(at, "\\");
  return path;
}

}  // namespace

int main(int count, char** arguments) try {
  // The made files must depend on the sources alone, whatever the language and time zone of this machine.
  setenv("LC_ALL", "C.UTF-8", 1);
  setenv("TZ", "UTC", 1);
  setenv("SOX_OPTS", "-R", 1);  // the same random noise in each build
  if (count < 3) {
    fmt::print(stderr, "pack TARGET NPM_FOLDER [DEPENDENCY_FILE]\npack --print PATH NPM_FOLDER\n");
    return 2;
  }
  auto start = std::chrono::steady_clock::now();
  const bool prints = arguments[1] == std::string_view("--print");
  const std::string target = arguments[prints ? 2 : 1];
  auto planned = pack::RunScripts("content/all.lua", target, arguments[prints ? 3 : 2]);
  if (!planned) {
    fmt::print(stderr, "{}\n", planned.error().message);
    return 1;
  }
  pack::Plan* plan = planned->get();
  if (prints) return Print(*plan, target);
  size_t all = plan->paths.size();
  // The failure of an encoder is reported as an error instead of ending this program.
  std::signal(SIGPIPE, SIG_IGN);
  setpriority(PRIO_PROCESS, 0, 5);  // lower priority for this program and those that it starts
  auto made = pack::Workshop(target).Make(std::move(plan->recipes));
  if (!made) {
    fmt::print(stderr, "{}\n", made.error().message);
    return 1;
  }
  if (count > 3) {
    const std::string depfile = arguments[3];
    std::string list = Escaped(depfile.substr(0, depfile.rfind('.'))) + ":";
    for (const std::string& source : plan->sources)
      list += " \\\n  " + Escaped(std::filesystem::absolute(source));
    if (auto written = pack::Save(depfile, list + "\n"); !written) {
      fmt::print(stderr, "{}: {}\n", depfile, written.error().message);
      return 1;
    }
  }
  std::chrono::duration<double> seconds = std::chrono::steady_clock::now() - start;
  fmt::print("content: {} of {} files made in {:.1f} s\n", *made, all, seconds.count());
  if (!plan->remark.empty()) fmt::print("content: {}\n", plan->remark);
} catch (const std::exception& problem) {
  fmt::print(stderr, "content: {}\n", problem.what());
  return 1;
}
