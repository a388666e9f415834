#pragma once
// The files to make are described by Lua scripts. content/all.lua runs once, and calls a function of this
// program for each file.
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "Recipe.h"

struct lua_State;

namespace sprout::pack {

struct Plan {
  std::string folder;              // the target folder
  std::shared_ptr<lua_State> lua;  // kept alive for recipes that compute their text
  std::set<std::string> paths;     // the paths of all files to make
  std::vector<Recipe> recipes;
  std::set<std::string> sources;  // every file and folder that the scripts have read
  // A message for the person who runs the build, such as the number of missing recordings.
  std::string remark;
};

// Runs the script `start`. `folder` is the target folder, `packages` the folder with the npm packages.
Result<std::unique_ptr<Plan>> RunScripts(const std::string& start, const std::string& folder,
                                         const std::string& packages);

}  // namespace sprout::pack
