#pragma once
// Finds asset paths and scene names in C++ string literals and reports those without a file.
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace sprout {

class Literals {
 public:
  // The paths of all built-in files, relative to the built-in folder.
  explicit Literals(const std::vector<std::string>& builtInFiles);

  struct Missing {
    int line;
    std::string name;
  };
  // Ignores lines whose comment contains "not an asset".
  std::vector<Missing> MissingIn(std::string_view source) const;

 private:
  bool LeadsNowhere(std::string_view before, std::string_view text, std::string_view after) const;
  bool HasFile(const std::string& path) const;
  bool HasBeginning(const std::string& path) const;

  std::set<std::string> files;  // all file names in lower case, once with and once without their extension
};

// Checks the source files in src/ of the current folder, prints each problem, and returns their number.
int CheckLiterals();

}  // namespace sprout
