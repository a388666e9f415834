#pragma once
// The sandbox rules for files and addresses. Scripts come in downloaded packages. They may write only into
// the folder of their own package, and read only that folder, cached pictures, built-in files and addresses
// on the application's own hosts.
//
// Each function that scripts can call with a path or address checks it here first. A failed check throws an
// exception, which ends the script's call. While no script runs, everything is allowed.
#include <cstdint>
#include <string>
#include <string_view>

namespace sprout {

void CheckScriptReads(std::string_view pathOrAddress);
void CheckScriptWrites(std::string_view path, uint64_t size = 0);

// Checks a text that a script stores in a field, timer or event binding, because it is used later, when no
// script is running. Throws if the text refers to a file or address that scripts may not use. The files that
// scenes refer to must be built-in ones.
void CheckScriptHandsOver(std::string_view text);
bool IsBeyondScenes(std::string_view text);

// True if a page may be shown on the screen, whoever asks for it: files of packages, cached pictures and
// built-in files.
bool MayShowPage(std::string_view pathOrAddress);
// The same for pictures, sounds and videos. Also true for the other files in the data folder, except for
// those of the local server.
bool MayShowMedia(std::string_view pathOrAddress);

// The package folder ("…/Item7/") that contains the file; empty if there is none.
std::string PackageFolderOf(std::string_view path);

// True if a package's folder has room for so many more bytes. Files that its scripts have written count, too.
bool HasPackageRoom(std::string_view path, uint64_t size = 0);

// Marks this thread as running a script while an instance exists.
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
