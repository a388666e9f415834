#pragma once
// The list of download packages of the mathematics levels. Each level has a package with its game and one
// with its film.
#include "resources/lists/LevelResService.h"
#include "resources/queues/NeededPackages.h"

namespace sprout {

inline constexpr LevelModuleRow<LevelResType> MathLevelModules[] = {
    {"game", LevelResType::Game, "Game/", "游戏资源"},
    {"video", LevelResType::Video, "Video/", "动画资源"},
};

struct MathLevelResInfo : LevelPackageRecord<MathResInfo, MathLevelModules> {};

class MathLevelResService : public LevelPackageList<MathLevelResInfo>, public Singleton<MathLevelResService> {
 public:
  MathLevelResService();
  // Returns the packages with a level's film and game. A package that isn't in the list is left out.
  std::vector<NeededPackage> PackagesOf(int levelId);

  // Downloads the list of packages if the server has another one. Tablets of the partner Kestrom download it
  // each time; see AlwaysOnKestrom.
  void RequestResList();
  // Downloads the list of packages if the server has another one, also on tablets of the partner Kestrom.
  void RequestResList1();
  // Always downloads the list of packages.
  void RequestResList2();

  bool NoCheckFileExist() const { return false; }
};

namespace MathLevelDal {
void GetResList(ListCallback<MathLevelResInfo> callback);
}

template <>
inline constexpr ListSource SourceOf<MathLevelResService>{&MathCacheTimeInfo::ResTime,
                                                          MathLevelDal::GetResList};

}  // namespace sprout
