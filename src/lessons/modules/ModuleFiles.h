#pragma once
// Finds the scene and the files that belong to a module of a literacy level.
#include <string>

#include "platform/LessonState.h"

namespace sprout {

struct ModuleFiles {
  // The name of the module's scene; empty if the module comes from a shared package that names no scene.
  std::string SceneName;
  std::string ScenePath, AssetPath, AssemblyPath;
};

// `genericId` is the number of the package if several levels share this module; otherwise it is 0.
ModuleFiles FilesOfModule(LessonType module, int levelId, int genericId);

// Reads the name of a scene from the file "config.txt" in a package. The name is used in a path, so it may
// only contain letters, digits and "_". If it contains anything else, the result is empty.
std::string ReadSceneName(const std::string& configFile);

// Finds the practice scene in a package that several levels share.
class PractiseService {
 public:
  static PractiseService& getInstance();
  static void DestoryInstance() {}
  // Returns the name of the practice scene. `levelId` is the number of the package, not of a level. If the
  // package names no scene, the result is empty.
  std::string GetSceneName(int levelId) const;
};

}  // namespace sprout
