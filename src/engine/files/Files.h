#pragma once
// File access below two folders: the built-in one, which is read-only, and the data folder. Paths are texts
// with "/". Writing goes to a temporary file, which is then renamed. Missing folders are created.
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"

namespace sprout {

namespace Folders {
const std::string& BuiltIn();  // the folder "assets" beside the program's folder
const std::string& Data();     // the user's data folder, or the folder given at the program's start
void Set(std::string builtIn, std::string data);
bool IsBuiltIn(std::string_view path);  // true if the path is in the built-in folder, however it is written
}  // namespace Folders

Result<std::string> ReadFile(const std::string& path);
Result<void> WriteFile(const std::string& path, std::string_view bytes, bool ownerOnly = false);
Result<void> AppendFile(const std::string& path, std::string_view bytes);
Result<void> MoveFile(const std::string& from, const std::string& to);
Result<void> CopyFile(const std::string& from, const std::string& to);
// Replaces a folder by another one in a single step and deletes the old one.
Result<void> ReplaceFolder(const std::string& from, const std::string& to);
// Deletes a file or a whole folder; never follows symbolic links.
Result<void> Delete(const std::string& path);
Result<void> CreateFolder(const std::string& path);  // creates a folder and its missing parent folders
bool FileExists(const std::string& path);
bool FolderExists(const std::string& path);
int64_t FileSize(const std::string& path);  // the file's size in bytes; -1 if the file doesn't exist
int64_t FreeSpace(const std::string& path);
// Returns the error "the disk is full" if there is no room for so many bytes.
Result<void> CheckRoom(const std::string& path, uint64_t size);
std::vector<std::string> ListFolder(const std::string& path);  // the sorted names of a folder's entries
// Finds a built-in file by its path below the built-in folder and returns the full path; empty if there is
// none. Case doesn't matter. With `endings`, the extension may be missing, or be any of the list `endings`.
std::string FindBuiltIn(std::string_view path, std::span<const char* const> endings = {});

namespace Paths {
std::string Join(std::string_view folder, std::string_view name);
std::string Folder(std::string_view path);
std::string Name(std::string_view path);    // the last part of the path, with extension
std::string Stem(std::string_view path);    // the last part of the path, without extension
std::string Ending(std::string_view path);  // the extension in lower case, with its dot
// True if a relative path names something inside its folder: it is not absolute, and ".." doesn't lead out of
// the folder.
bool StaysInside(std::string_view relative);
}  // namespace Paths

}  // namespace sprout
