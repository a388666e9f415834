#pragma once
// Requests for the home screen of the literacy sub-app. They load the levels, their categories, the themes,
// and an announcement to the users.
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/ListRequest.h"
#include "resources/lists/PicturedListService.h"
#include "resources/lists/ThemeResService.h"

namespace sprout {

struct SceneCategoryInfo : ListItemInfo {
  // `image` and `audio` are the URLs of the category's picture and sound.
  std::string categoryId, name, image, audio;
};
class SceneCategorytService : public PicturedListService<SceneCategoryInfo>,
                              public Singleton<SceneCategorytService> {
 public:
  SceneCategorytService();
};

// The functions of MainDal call their callback exactly once. They don't store the lists that they receive.
namespace MainDal {
void GetLevelList(ListCallback<LevelListInfo> callback);
void GetSceneCategory(ListCallback<SceneCategoryInfo> callback);
void GetCategoryPackage(ListCallback<ThemeResInfo> callback);
// Loads the announcement to the users. The callback receives three values: whether the request has succeeded,
// the announcement or an error message, and how often the announcement is to be shown.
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
