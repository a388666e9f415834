// Finds names of scenes, pictures and sounds for which there is no file. It can also save pictures of all
// scenes without running the application.
#include <stdlib.h>
#include <unistd.h>

#include <cstring>
#include <filesystem>

#include "Application.h"
#include "engine/app/App.h"
#include "engine/app/Help.h"
#include "engine/draw/Window.h"
#include "engine/files/Files.h"
#include "engine/skeleton/ComparePoses.h"
#include "tools/check/Checker.h"
#include "tools/check/Gallery.h"
#include "tools/check/Literals.h"

using namespace sprout;

// The option --draw, which main accepts with a name, a size and a file, isn't listed here.
constexpr char Help[] =
    R"(check    lists references to things that do not exist, in scenes, templates, packages and the code
  --names                                checks only scene names and asset paths in the code
  --scenes                               checks only scenes, templates and packages
  --gallery DIR [NAME…]                  saves pictures of all scenes or the named ones, for phone and pad
  --skeleton FILE_ske.json POSES.json    compares the poses of a figure with the expected ones
)";

// Returns 0 if there are no faults, 1 if there are some, and 2 if the check couldn't be set up.
// The standard error output stays redirected for the rest of the process, so anything that the
// user must see has to go to the standard output.
static int CheckAll() {
  // Hides the messages of the log, because this tool prints each problem itself.
  std::freopen("/dev/null", "w", stderr);
  std::string data = std::filesystem::temp_directory_path() / "sprout-check-XXXXXX";
  // Replaces the six X in `data` with a unique ending and creates the folder. The path is
  // therefore valid only after this call, and must not be passed on earlier.
  if (!mkdtemp(data.data())) return 2;
  Folders::Set(Folders::BuiltIn(), data);
  auto window = Window::Open({.title = "check", .visible = false});
  if (!window) {
    std::puts(window.error().detail.c_str());
    return 2;
  }
  Application::Install();
  Checker checker([](const std::string& fault) { std::puts(fault.c_str()); });
  checker.CheckBuiltIn();
  checker.CheckPackages(Paths::Join(Paths::Folder(Folders::BuiltIn()), "catalogue/packages"));
  std::filesystem::remove_all(data);
  std::printf("%d scenes and templates checked, %d errors\n", checker.checked, checker.faults);
  return checker.faults ? 1 : 0;
}

// Returns 2 if a file can't be read, and 1 if the comparison fails or finds differences. The
// summary is printed even if all poses match.
static int CompareSkeleton(const char* skeleton, const char* poses) {
  auto bones = ReadFile(skeleton), expected = ReadFile(poses);
  if (!bones || !expected) {
    // If the first file was read, the second one must have failed. If both failed, only the first
    // error is printed.
    std::puts((bones ? expected : bones).error().detail.c_str());
    return 2;
  }
  auto compared = ComparePoses(*bones, *expected, skeleton);
  if (!compared) {
    std::puts(compared.error().detail.c_str());
    return 1;
  }
  for (auto& difference : compared->differences) std::puts(difference.c_str());
  std::printf(
      "%d poses and %d matrices compared; the largest differences are %.3f pixels and %.4f in a matrix\n",
      compared->poses, compared->matrices, compared->worstPlace, compared->worstTerm);
  return compared->differences.empty() ? 0 : 1;
}

int main(int count, char** arguments) {
  std::vector<std::string> given(arguments + 1, arguments + count);
  std::string what = given.empty() ? "" : given[0];
  // Stays 2 if the arguments match no option or their number is wrong.
  int result = 2;
  if (given.empty()) {
    const int faults = CheckLiterals();
    // Takes the worse of both results. Counts are reduced to 1 first, because an exit status keeps
    // only eight bits and 256 faults would look like success.
    result = std::max(CheckAll(), faults ? 1 : 0);
  } else if (what == "--names") result = CheckLiterals() ? 1 : 0;
  else if (what == "--scenes") result = CheckAll();
  else if (what == "--gallery" && count > 2) {
    Folders::Set(Folders::BuiltIn(), "/nowhere");
    result = DrawGallery(given[1], {given.begin() + 2, given.end()}) ? 1 : 0;
  } else if (what == "--skeleton" && count == 4) result = CompareSkeleton(arguments[2], arguments[3]);
  else if (what == "--draw" && count == 5) result = DrawScreen(given[1], given[2], given[3]);
  else {
    std::fputs(Help, stdout);
    if (AsksForHelp(count, arguments)) result = 0;
  }
  // The function _exit doesn't write out buffered text, so without this line output to a pipe or
  // file could be lost.
  std::fflush(stdout);
  _exit(result);  // ends the program immediately, because there is nothing to save
}
