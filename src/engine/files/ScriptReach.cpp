#include "engine/files/ScriptReach.h"

#include <filesystem>

#include "engine/core/Words.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"
#include "engine/scene/PackageRights.h"

namespace sprout {
namespace {

thread_local const std::string* ownFolder = nullptr;

// The part of a path below a folder; empty if the path is not in the folder. "%2e%2e" counts as "..", because
// some functions decode it.
std::string_view Below(const std::string& folder, std::string_view path) {
  if (!path.starts_with(folder + "/")) return {};
  path.remove_prefix(folder.size());
  while (path.starts_with('/')) path.remove_prefix(1);
  return Paths::StaysInside(path) && Paths::StaysInside(UnescapeUrl(path)) ? path : std::string_view();
}

// The part of a path below the data folder, however the path is written. Empty for paths outside and for the
// local server's files.
std::string_view BelowData(std::string_view path) {
  const std::string_view below = Below(Folders::Data(), path);
  const std::string plain = UnescapeUrl(below);
  for (std::string_view name : Split(plain, '/'))
    if (!name.empty() && name != ".") return name == "server" ? std::string_view() : below;
  return {};
}

// True for URLs without "..". With "..", a function that takes the address for a path could open any file.
bool IsWeb(std::string_view address) {
  return (address.starts_with("https://") || address.starts_with("http://")) &&
         address.find("..") == address.npos;
}

std::string_view FileOf(std::string_view address) {
  constexpr std::string_view File = "file://";
  if (address.starts_with(File)) address.remove_prefix(File.size());
  while (address.starts_with("//")) address.remove_prefix(1);
  return address;
}

// True for the names of package folders, such as "Item7" or "Level7".
bool IsPackage(std::string_view name) {
  const std::string_view word = name.substr(0, name.find_last_not_of("0123456789") + 1);
  return word.size() < name.size() && (word == "Item" || word == "Level");
}

bool IsCachedPicture(std::string_view path) {
  return Paths::Name(Paths::Folder(BelowData(path))) == "ImageCache";
}

bool MayRead(std::string_view address) {
  if (IsWeb(address)) return ForPackages::MayFetch(address);
  const std::string package = PackageFolderOf(FileOf(address));
  return MayShowPage(address) && (package.empty() || package == *ownFolder);
}

// The file that a text refers to, by an address, a full path, or a path relative to the data folder. Empty
// for built-in files and other texts.
std::string PrivateFileOf(std::string_view text) {
  // The length of the longest path if every character is percent-encoded.
  constexpr size_t LongestAddress = 3 * 4096;
  std::string_view path = FileOf(text).substr(0, LongestAddress);
  // Cuts the path off at a zero byte, because the operating system does the same.
  path = path.substr(0, path.find('\0'));
  if (path.find_first_of("./") == path.npos || !Below(Folders::BuiltIn(), path).empty()) return {};
  const std::string whole = path.starts_with('/') ? std::string(path) : Paths::Join(Folders::Data(), path);
  const std::string plain = UnescapeUrl(whole.substr(0, whole.find_first_of("?#")));
  return FileExists(whole) || FileExists(plain) ? whole : "";
}

[[noreturn]] void Refuse(std::string_view path) {
  throw std::invalid_argument(fmt::format("{} does not belong to this lesson", path));
}

}  // namespace

ScriptReach::ScriptReach(const std::string& folder) : before(std::exchange(ownFolder, &folder)) {}
ScriptReach::~ScriptReach() { ownFolder = before; }
bool ScriptReach::IsActive() { return ownFolder != nullptr; }

std::string PackageFolderOf(std::string_view path) {
  std::string folder = Folders::Data() + "/";
  for (std::string_view name : Split(BelowData(path), '/')) {
    folder.append(name).append("/");
    if (IsPackage(name)) return folder;
  }
  return {};
}

bool MayShowPage(std::string_view address) {
  const std::string_view path = FileOf(address);
  return IsWeb(address) || !Below(Folders::BuiltIn(), path).empty() || !PackageFolderOf(path).empty() ||
         IsCachedPicture(path);
}

bool MayShowMedia(std::string_view address) {
  return MayShowPage(address) || !BelowData(FileOf(address)).empty();
}

void CheckScriptReads(std::string_view path) {
  if (ownFolder && !path.empty() && !MayRead(path)) Refuse(path);
}

void CheckScriptHandsOver(std::string_view text) {
  CheckScriptReads(IsWeb(text) ? std::string(text) : PrivateFileOf(text));
}

bool IsBeyondScenes(std::string_view text) {
  return IsWeb(text) ? !ForPackages::MayFetch(text) : !PrivateFileOf(text).empty();
}

void CheckScriptWrites(std::string_view path, uint64_t size) {
  if (!ownFolder) return;
  if (ownFolder->empty() || PackageFolderOf(path) != *ownFolder) Refuse(path);
  if (!HasPackageRoom(path, size)) throw std::length_error("this lesson's folder is full");
}

bool HasPackageRoom(std::string_view path, uint64_t size) {
  // The greatest size of a package's folder, and the least space that a file takes up on the disk, both in
  // bytes.
  constexpr uint64_t Most = 64 << 20, Block = 4096;
  std::error_code error;
  for (std::filesystem::recursive_directory_iterator entry(PackageFolderOf(path), error), end;
       !error && entry != end; entry.increment(error))
    size += Block + (entry->is_regular_file(error) ? entry->file_size(error) : 0);
  return size <= Most;
}

}  // namespace sprout
