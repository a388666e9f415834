#pragma once
// Requests for literacy's home: levels, categories, themes and the announcement.
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/ListRequest.h"
#include "resources/lists/PicturedListService.h"
#include "resources/lists/ThemeResService.h"

namespace sprout {

struct SceneCategoryInfo : ListItemInfo {
  std::string categoryId, name, image, audio;  // `image` and `audio` are URLs
};
class SceneCategorytService : public PicturedListService<SceneCategoryInfo>,
                              public Singleton<SceneCategorytService> {
 public:
  SceneCategorytService();
};

// Each callback is called once. The replies are not stored.
namespace MainDal {
void GetLevelList(ListCallback<LevelListInfo> callback);
void GetSceneCategory(ListCallback<SceneCategoryInfo> callback);
void GetCategoryPackage(ListCallback<ThemeResInfo> callback);
// The callback gets: success, the text or an error message, and how often the text is to be shown.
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
