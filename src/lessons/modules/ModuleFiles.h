#pragma once
// Which scene and which files each module of a literacy level has.
#include <string>

#include "platform/LessonState.h"

namespace sprout {

struct ModuleFiles {
  std::string SceneName;  // empty when a shared package does not say which
  std::string ScenePath, AssetPath, AssemblyPath;
};

// With `genericId` above 0 some levels take a module from that shared package.
ModuleFiles FilesOfModule(LessonType module, int levelId, int genericId);

// The scene's name that a package's "config.txt" gives. It becomes a part of a path, so anything but letters,
// digits and "_" counts as nothing.
std::string ReadSceneName(const std::string& configFile);

// The shared package's scene for practising.
class PractiseService {
 public:
  static PractiseService& getInstance();
  static void DestoryInstance() {}
  std::string GetSceneName(int levelId) const;  // the package's number; empty when there is none
};

}  // namespace sprout
