#pragma once
// The requests of the literacy home: levels, their categories and themes, and the announcement.
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/ListRequest.h"
#include "resources/lists/PicturedListService.h"
#include "resources/lists/ThemeResService.h"

namespace sprout {

struct SceneCategoryInfo : ListItemInfo {
  std::string categoryId, name, image, audio;  // addresses of the picture and of the sound
};
class SceneCategorytService : public PicturedListService<SceneCategoryInfo>,
                              public Singleton<SceneCategorytService> {
 public:
  SceneCategorytService();
};

// Each callback comes once. None of them stores anything.
namespace MainDal {
void GetLevelList(ListCallback<LevelListInfo> callback);
void GetSceneCategory(ListCallback<SceneCategoryInfo> callback);
void GetCategoryPackage(ListCallback<ThemeResInfo> callback);
// Whether it worked, the text or a message for people, and how often it is to be shown.
void GetAnnouncement(std::function<void(bool, std::string, int)> callback);
void SaveAnnouncementCount(int read_count, std::function<void(bool, std::string)> callback);
}  // namespace MainDal

template <>
inline constexpr ListSource SourceOf<LevelListInfoService>{&CacheTimeInfo::SceneTime, MainDal::GetLevelList};

template <>
inline constexpr ListSource SourceOf<SceneCategorytService>{&CacheTimeInfo::SceneCategoryTime,
                                                            MainDal::GetSceneCategory};

template <>
inline constexpr ListSource SourceOf<ThemeResService>{&CacheTimeInfo::SceneCategoryPackageTime,
                                                      MainDal::GetCategoryPackage};

}  // namespace sprout
