#pragma once
// Finds the asset paths and scene names that C++ code spells out, and tells which of them lead nowhere.
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace sprout {

class Literals {
 public:
  explicit Literals(
      const std::vector<std::string>& builtInFiles);  // by their paths below the built-in folder

  struct Missing {
    int line;
    std::string name;
  };
  // Passes over lines whose comment says "not an asset".
  std::vector<Missing> MissingIn(std::string_view source) const;

 private:
  bool LeadsNowhere(std::string_view before, std::string_view text, std::string_view after) const;
  bool HasFile(const std::string& path) const;
  bool HasBeginning(const std::string& path) const;

  std::set<std::string> files;  // in lower case, with and without ending
};

// Reads src/ in the present folder and prints each fault; gives their number.
int CheckLiterals();

}  // namespace sprout
