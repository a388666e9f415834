#pragma once
// The packages of the mathematics levels: each level has one with its game and one with its film.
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
  std::vector<NeededPackage> PackagesOf(int levelId);  // the film first; without those that the list lacks

  void RequestResList();   // when the server has a newer list
  void RequestResList1();  // the same, also on tablets of Kestrom
  void RequestResList2();  // in any case

  bool NoCheckFileExist() const { return false; }
};

namespace MathLevelDal {
void GetResList(ListCallback<MathLevelResInfo> callback);
}

template <>
inline constexpr ListSource SourceOf<MathLevelResService>{&MathCacheTimeInfo::ResTime,
                                                          MathLevelDal::GetResList};

}  // namespace sprout
