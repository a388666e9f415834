#pragma once
// The catalogue of the mathematics levels, in the order of the map, and their categories.
#include "resources/lists/LevelResService.h"

namespace sprout {

using MathLevelListInfo = LevelCatalogueInfo;

class MathLevelListInfoService : public LevelCatalogue<MathLevelListInfo>,
                                 public Singleton<MathLevelListInfoService> {
 public:
  MathLevelListInfoService() : LevelCatalogue("MainLevels") {}
  // Fetches the list when the server has a newer one; see MathLists::Refresh.
  void Refresh(std::function<void(bool)> then = {}, bool inAnyCase = false);
};

// The same kind of list as literacy's, but in the folder of mathematics.
class MathLevelCategoryService : public ListService<LevelCategoryInfo>,
                                 public Singleton<MathLevelCategoryService> {
 public:
  MathLevelCategoryService() : ListService("MainLevelCategory") {}
  void Refresh(std::function<void(bool)> then);
};

namespace MathMainDal {
void GetLevelCategory(ListCallback<LevelCategoryInfo> callback);
void GetLevelList(ListCallback<MathLevelListInfo> callback);
}  // namespace MathMainDal

}  // namespace sprout
