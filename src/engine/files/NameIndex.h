#pragma once
// An index of paths that ignores case and accepts missing or different file extensions.
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>

namespace sprout {

class NameIndex {
 public:
  void Add(std::string path);
  // Finds a path, ignoring case, and returns it as it was added; empty if there is none. The extension must
  // match, unless it is one of `endings`.
  std::string Find(std::string_view path, std::span<const char* const> endings) const;

 private:
  std::unordered_map<std::string, std::string> paths;  // the added paths; the keys are in lower case
};

}  // namespace sprout
