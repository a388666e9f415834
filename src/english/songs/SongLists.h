#pragma once
// The list of the English children's songs, and the list of their packages.
#include "english/packages/ModulePackages.h"
#include "resources/lists/PicturedListService.h"

namespace sprout {

struct SongInfo : EnglishListItemInfo {
  std::string SongName, Thumb, VideoUrl;
};

class SongListService : public PicturedListService<SongInfo>, public Singleton<SongListService> {
 public:
  SongListService();
};

class SongResService : public ModulePackages, public Singleton<SongResService> {
 public:
  SongResService();
};

namespace SongDal {
void GetList(ListCallback<SongInfo> callback);
void GetResList(ListCallback<EnglishModuleResInfo> callback);
}  // namespace SongDal

// The song that the child has chosen in the list. The scene that plays the song reads it.
namespace SongSceneHelper {
inline int SongId = 0;
inline std::string VideoPath;
}  // namespace SongSceneHelper

template <>
inline constexpr ListSource SourceOf<SongListService>{&EnglishCacheTimeInfo::SongListTime, SongDal::GetList};

}  // namespace sprout
