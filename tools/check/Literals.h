#pragma once
// Finds the names of scenes and the paths of pictures, sounds and templates in the C++ sources, and reports
// those for which there is no file.
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace sprout {

class Literals {
 public:
  // `builtInFiles` has the paths of all files that are installed with the application, relative to their
  // folder.
  explicit Literals(const std::vector<std::string>& builtInFiles);

  struct Missing {
    int line;
    std::string name;
  };
  // Returns the names and paths in a source file for which there is no file. Ignores lines with the comment
  // "not an asset".
  std::vector<Missing> MissingIn(std::string_view source) const;

 private:
  bool LeadsNowhere(std::string_view before, std::string_view text, std::string_view after) const;
  bool HasFile(const std::string& path) const;
  bool HasBeginning(const std::string& path) const;

  // The names of all installed files in lower case, with and without their extension.
  std::set<std::string> files;
};

// Checks all source files in the folder src/ and prints each problem. Returns the number of problems.
int CheckLiterals();

}  // namespace sprout
