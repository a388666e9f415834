#pragma once
// The download packages of the mathematics levels. Each level has one for its game and one for its film.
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
  // the level's film and game; packages that the list lacks are left out
  std::vector<NeededPackage> PackagesOf(int levelId);

  // downloads the list if the server has a newer one; always does so on Kestrom tablets
  void RequestResList();
  void RequestResList1();  // downloads the list if the server has a newer one, on all devices
  void RequestResList2();  // always downloads the list

  bool NoCheckFileExist() const { return false; }
};

namespace MathLevelDal {
void GetResList(ListCallback<MathLevelResInfo> callback);
}

template <>
inline constexpr ListSource SourceOf<MathLevelResService>{&MathCacheTimeInfo::ResTime,
                                                          MathLevelDal::GetResList};

}  // namespace sprout
