#include "engine/files/ScriptReach.h"

#include "engine/core/Words.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"

namespace sprout {
namespace {

thread_local const std::string* ownFolder = nullptr;

// The rest of a path that lies in the folder, else nothing. Some readers take "%2e%2e" for "..".
std::string_view Below(const std::string& folder, std::string_view path) {
  if (!path.starts_with(folder + "/")) return {};
  path.remove_prefix(folder.size() + 1);
  return Paths::StaysInside(path) && Paths::StaysInside(UnescapeUrl(path)) ? path : std::string_view();
}

bool IsPackage(std::string_view name) {
  constexpr std::string_view Item = "Item";
  return name.starts_with(Item) && name.size() > Item.size() &&
         name.find_first_not_of("0123456789", Item.size()) == name.npos;
}

bool IsCachedPicture(std::string_view path) {
  return Paths::Name(Paths::Folder(Below(Folders::Data(), path))) == "ImageCache";
}

[[noreturn]] void Refuse(std::string_view path) {
  throw std::invalid_argument(fmt::format("{} does not belong to this lesson", path));
}

}  // namespace

ScriptReach::ScriptReach(const std::string& folder) : before(std::exchange(ownFolder, &folder)) {}
ScriptReach::~ScriptReach() { ownFolder = before; }

std::string PackageFolderOf(std::string_view path) {
  const std::string_view below = Below(Folders::Data(), path);
  if (below.starts_with("server/")) return {};
  std::string folder = Folders::Data() + "/";
  for (std::string_view name : Split(below, '/')) {
    folder.append(name).append("/");
    if (IsPackage(name)) return folder;
  }
  return {};
}

void CheckScriptReads(std::string_view path) {
  constexpr std::string_view File = "file://";
  if (!ownFolder || path.empty()) return;
  const bool isWeb = path.starts_with("https://") || path.starts_with("http://");
  if (isWeb && path.find("..") == path.npos) return;  // read as a path, that could lead anywhere
  if (path.starts_with(File)) path.remove_prefix(File.size());
  if (Below(Folders::BuiltIn(), path).empty() && PackageFolderOf(path).empty() && !IsCachedPicture(path))
    Refuse(path);
}

void CheckScriptWrites(std::string_view path) {
  if (ownFolder && (ownFolder->empty() || PackageFolderOf(path) != *ownFolder)) Refuse(path);
}

}  // namespace sprout
