#pragma once
// Which files and addresses a script may name. Scripts come in downloaded packages: they write into the
// folder of their own package alone, and read nothing but that, cached pictures, built-in files and what lies
// on the application's own hosts.
//
// Whatever scripts can call with a path or an address checks it here first. A check throws, which ends the
// script's call; while no script runs it lets everything pass.
#include <cstdint>
#include <string>
#include <string_view>

namespace sprout {

void CheckScriptReads(std::string_view pathOrAddress);
void CheckScriptWrites(std::string_view path, uint64_t size = 0);

// Fields, timers and bindings use their texts while no script runs. So every text that a script hands over is
// checked for a file or address beyond its reach. Of files, a scene may name only built-in ones.
void CheckScriptHandsOver(std::string_view text);
bool IsBeyondScenes(std::string_view text);

// Whatever puts a file on the screen asks here, whoever has named it.
bool MayShowPage(std::string_view pathOrAddress);   // of packages, cached pictures and built-in files
bool MayShowMedia(std::string_view pathOrAddress);  // also the data folder without the server's part

// The folder "…/Item7/" of the data folder in which a file lies; empty when it lies in none.
std::string PackageFolderOf(std::string_view path);

// Whether a package's folder may grow by so much. What its scripts write there counts towards its size.
bool HasPackageRoom(std::string_view path, uint64_t size = 0);

// A script runs on this thread as long as this exists.
class ScriptReach {
 public:
  explicit ScriptReach(const std::string& ownFolder);
  ~ScriptReach();
  ScriptReach(const ScriptReach&) = delete;
  ScriptReach& operator=(const ScriptReach&) = delete;
  static bool IsActive();

 private:
  const std::string* before;
};

}  // namespace sprout
