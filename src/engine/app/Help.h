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
    "  --data DIR       the data folder\n"
    "  --size 1024x768  of the window; 1559x720 without it\n"
    "  --host FILE      the simulated device: an edition, channel or tablet from devices/\n"
    "  --server URL     as the program `server` prints it, instead of a back end of its own\n"
    "  --scene NAME     the first scene\n"
    "  --date DATE      what the calendar says at the start: 2026-05-01 or \"2026-05-01 08:30\"\n"
    "  --seed N         of all random choices\n";

}  // namespace sprout
