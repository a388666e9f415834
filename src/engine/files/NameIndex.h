#pragma once
// Finds paths without regard to case, and without or with another one of the wanted extensions.
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>

namespace sprout {

class NameIndex {
 public:
  void Add(std::string path);
  // The path as it was added; empty when there is none. Without `endings` it must be complete.
  std::string Find(std::string_view path, std::span<const char* const> endings) const;

 private:
  std::unordered_map<std::string, std::string> paths;  // by their lower-case form
};

}  // namespace sprout
