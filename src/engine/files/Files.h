#pragma once
// Files under two roots: the built-in folder, which refuses every write and delete, and the data folder.
// Paths are texts with "/"; functions that write go beside the target first and then rename, and create the
// folders that are missing on the way.
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"

namespace sprout {

namespace Folders {
const std::string& BuiltIn();  // "assets" beside the program's folder
const std::string& Data();     // the user's, or the one given at the start
void Set(std::string builtIn, std::string data);
bool IsBuiltIn(std::string_view path);  // also through "..", links and other spellings
}  // namespace Folders

Result<std::string> ReadFile(const std::string& path);
Result<void> WriteFile(const std::string& path, std::string_view bytes, bool ownerOnly = false);
Result<void> AppendFile(const std::string& path, std::string_view bytes);
Result<void> MoveFile(const std::string& from, const std::string& to);
Result<void> CopyFile(const std::string& from, const std::string& to);
// Puts a whole folder in the place of another, in one step; the old one is deleted.
Result<void> ReplaceFolder(const std::string& from, const std::string& to);
Result<void> Delete(const std::string& path);        // a file or a whole folder; never follows links
Result<void> CreateFolder(const std::string& path);  // with its parents
bool FileExists(const std::string& path);
bool FolderExists(const std::string& path);
int64_t FileSize(const std::string& path);  // -1 when there is none
int64_t FreeSpace(const std::string& path);
Result<void> CheckRoom(const std::string& path, uint64_t size);  // fails as if the disk had become full
std::vector<std::string> ListFolder(const std::string& path);    // names of the direct children, sorted
// The full path of a built-in file, found by its path below the folder without regard to case. With
// `endings`, the ending may be missing or another one of them. Empty when there is none.
std::string FindBuiltIn(std::string_view path, std::span<const char* const> endings = {});

namespace Paths {
std::string Join(std::string_view folder, std::string_view name);
std::string Folder(std::string_view path);
std::string Name(std::string_view path);    // last part, with ending
std::string Stem(std::string_view path);    // last part, without ending
std::string Ending(std::string_view path);  // with its dot, lower case
// Neither absolute, nor leaving its folder by "..", nor the folder itself.
bool StaysInside(std::string_view relative);
}  // namespace Paths

}  // namespace sprout
