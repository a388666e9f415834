#pragma once
// The packages of the word-shooting levels. Each package contains an opening film, the game's scene, and the
// level's words.
#include "english/packages/ModulePackages.h"

namespace sprout {

class EnglishZazariZuviResService : public ModulePackages, public Singleton<EnglishZazariZuviResService> {
 public:
  EnglishZazariZuviResService();
  std::string GetVideoPath(int levelId) const { return GetItemPath(levelId); }
  std::string GetVideoFilePath(int levelId, std::string_view videoName) const {
    return GetVideoPath(levelId).append(videoName);
  }
};

namespace EnglishZazariZuviDal {
void GetResList(ListCallback<EnglishModuleResInfo> callback);
}

}  // namespace sprout
