#pragma once
// The help texts for --help.
#include <algorithm>
#include <string_view>

namespace sprout {

inline bool AsksForHelp(int count, char** arguments) {
  return std::find(arguments + 1, arguments + count, std::string_view("--help")) != arguments + count;
}

// The options that App::ReadArguments accepts, each on its own line, because the script `run` reads them from
// this file.
inline constexpr char AppOptionsHelp[] =
    "  --data DIR       the folder in which progress and downloads are stored\n"
    "  --size 1024x768  the size of the window; otherwise 1559x720\n"
    "  --host FILE      the device to simulate, a file from devices/\n"
    "  --server URL     another server, with the address that the program `server` prints\n"
    "  --scene NAME     the scene to open first\n"
    "  --date DATE      the date at the start: 2026-05-01 or \"2026-05-01 08:30\"\n"
    "  --seed N         a number; the same number gives the same random choices\n";

}  // namespace sprout
