#pragma once
// Finds the scene and the files of each module of a literacy level.
#include <string>

#include "platform/LessonState.h"

namespace sprout {

struct ModuleFiles {
  std::string SceneName;  // empty if a shared package doesn't name its scene
  std::string ScenePath, AssetPath, AssemblyPath;
};

// `genericId` is the shared package from which some levels take this module; 0: none.
ModuleFiles FilesOfModule(LessonType module, int levelId, int genericId);

// Reads a scene's name from the "config.txt" of a package. Returns an empty string if it contains anything
// but letters, digits and "_", since it becomes part of a path.
std::string ReadSceneName(const std::string& configFile);

// Finds the practice scene of a shared package.
class PractiseService {
 public:
  static PractiseService& getInstance();
  static void DestoryInstance() {}
  // `levelId` is the id of the package; empty if it names no scene
  std::string GetSceneName(int levelId) const;
};

}  // namespace sprout
