#pragma once
// Which files a script may name. Scripts come in downloaded packages: they write into the folder of their own
// package alone, and read nothing but that, cached pictures and built-in files.
//
// Whatever scripts can call with a path or an address checks it here first. A check throws, which ends the
// script's call; while no script runs it lets everything pass.
#include <string>
#include <string_view>

namespace sprout {

void CheckScriptReads(std::string_view pathOrAddress);
void CheckScriptWrites(std::string_view path);

// Fields, timers and bindings use their texts while no script runs. So every text that a script hands over is
// checked for the name of a file beyond its reach, and no scene file may name any but a built-in one.
void CheckScriptHandsOver(std::string_view text);
bool NamesDataFile(std::string_view text);

// Whatever puts a file on the screen asks here, whoever has named it.
bool MayShowPage(std::string_view pathOrAddress);   // of packages, cached pictures and built-in files
bool MayShowMedia(std::string_view pathOrAddress);  // also the data folder without the server's part

// The folder "…/Item7/" of the data folder in which a file lies; empty when it lies in none.
std::string PackageFolderOf(std::string_view path);

// A script runs on this thread as long as this exists.
class ScriptReach {
 public:
  explicit ScriptReach(const std::string& ownFolder);
  ~ScriptReach();
  ScriptReach(const ScriptReach&) = delete;
  ScriptReach& operator=(const ScriptReach&) = delete;

 private:
  const std::string* before;
};

}  // namespace sprout
