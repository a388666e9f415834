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
// script is running. Throws if the text refers to a file or address that scripts may not use.
void CheckScriptHandsOver(std::string_view text);
// True if the text refers to a file or address that a package's scenes may not use. The files that they use
// must be built-in ones.
bool IsBeyondScenes(std::string_view text);

// True if the application may show the page at an address or path: one from the web, from a package or from
// the built-in folder, or a cached picture.
bool MayShowPage(std::string_view pathOrAddress);
// True if the application may show a picture or play a sound or video. In addition to what MayShowPage
// allows, these are all files in the data folder except for those of the local server.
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
