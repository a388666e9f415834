#pragma once
// The list of mathematics levels, in the order of the home screen, and the list of their subjects.
#include "resources/lists/LevelCatalogue.h"

namespace sprout {

using MathLevelListInfo = LevelCatalogueInfo;

class MathLevelListInfoService : public LevelCatalogue<MathLevelListInfo>,
                                 public Singleton<MathLevelListInfoService> {
 public:
  MathLevelListInfoService() : LevelCatalogue(AppType::Math, "MainLevels") {}
};

// The list of subjects into which the mathematics levels are divided.
class MathLevelCategoryService : public ListService<LevelCategoryInfo>,
                                 public Singleton<MathLevelCategoryService> {
 public:
  MathLevelCategoryService() : ListService(AppType::Math, "MainLevelCategory") {}
  void UpdateList(std::vector<LevelCategoryInfo> server) {
    if (!server.empty()) SetList(std::move(server));
  }
};

namespace MathMainDal {
void GetLevelCategory(ListCallback<LevelCategoryInfo> callback);
void GetLevelList(ListCallback<MathLevelListInfo> callback);
}  // namespace MathMainDal

template <>
inline constexpr ListSource SourceOf<MathLevelListInfoService>{&MathCacheTimeInfo::SceneTime,
                                                               MathMainDal::GetLevelList};

template <>
inline constexpr ListSource SourceOf<MathLevelCategoryService>{&MathCacheTimeInfo::SceneCategoryTime,
                                                               MathMainDal::GetLevelCategory};

}  // namespace sprout
