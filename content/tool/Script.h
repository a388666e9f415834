#pragma once
// The sources say in Lua which files there are: content/all.lua runs once and calls back for each.
#include <set>
#include <string>
#include <vector>

#include "Recipe.h"

namespace sprout::pack {

struct Plan {
  std::vector<Recipe> recipes;
  std::set<std::string> sources;  // every file and folder that had a say
};

// `packages` is the folder with the npm packages.
Result<Plan> RunScripts(const std::string& start, const std::string& packages);

}  // namespace sprout::pack
