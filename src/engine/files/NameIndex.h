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
  // Returns the path as it was added, or an empty text. Without `endings` the extension must be right.
  std::string Find(std::string_view path, std::span<const char* const> endings) const;

 private:
  std::unordered_map<std::string, std::string> paths;  // the added paths by their lower-case form
};

}  // namespace sprout
