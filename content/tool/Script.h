#pragma once
// The sources say in Lua which files there are: content/all.lua runs once and calls back for each.
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "Recipe.h"

struct lua_State;

namespace sprout::pack {

struct Plan {
  std::string folder;              // into which the files go
  std::shared_ptr<lua_State> lua;  // for recipes that compute their text
  std::set<std::string> paths;     // of the recipes
  std::vector<Recipe> recipes;
  std::set<std::string> sources;  // every file and folder that had a say
  std::string remark;             // for whoever builds
};

// `packages` is the folder with the npm packages.
Result<std::unique_ptr<Plan>> RunScripts(const std::string& start, const std::string& folder,
                                         const std::string& packages);

}  // namespace sprout::pack
