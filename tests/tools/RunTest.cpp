// The script `run` in the hands of several users. The project is a small one that belongs to root.
#include <sys/stat.h>
#include <unistd.h>

#include "tests/TestFolder.h"

namespace sprout {
namespace fs = std::filesystem;

TEST(RunScript, EveryUserStartsWhatTheOwnerHasBuiltButNotWithSudo) {
  if (getuid()) GTEST_SKIP() << "only root can start a program as another user";
  const TestFolder folder;
  fs::copy("run", folder / "run");
  fs::create_directory(folder / "tools");
  fs::copy("tools/prepare.sh", folder / "tools/prepare.sh");
  // Others may enter and read the folder but not write to it, which the first run depends on.
  chmod((folder / "").c_str(), 0755);
  const auto run = [&](const std::string& as) {
    // The outer shell opens the log as root before setpriv changes the user, so the output is kept
    // although that user cannot write here.
    const std::string command =
        "cd " + (folder / "") + " && SDL_VIDEODRIVER=offscreen " + as + " bash run it > log 2>&1";
    return std::pair(std::system(command.c_str()) == 0, folder.Get("log"));
  };
  const std::string other = "setpriv --reuid=65534 --regid=65534 --clear-groups";

  auto [started, said] = run(other);
  EXPECT_FALSE(started) << "nothing is built yet";
  EXPECT_NE(said.find("You cannot write"), said.npos) << said;

  fs::create_directories(folder / "build/bin");
  // echo takes the place of the built program. It prints its arguments, so a last line "it" shows
  // that the script passed them on.
  fs::create_symlink("/bin/echo", folder / "build/bin/sprout");
  std::tie(started, said) = run(other);
  EXPECT_TRUE(started && said.ends_with("\nit\n")) << said;

  // Only sets the variable that sudo would set; the process is still root.
  std::tie(started, said) = run("SUDO_USER=somebody");
  EXPECT_FALSE(started);
  EXPECT_NE(said.find("without sudo"), said.npos) << said;
}

}  // namespace sprout
