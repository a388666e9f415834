#pragma once
// The catalogue of the mathematics levels, in the order of the map, and their categories.
#include "resources/lists/LevelResService.h"

namespace sprout {

struct MathLevelListInfo : ListItemInfo {
  int categoryId = 0;
  std::string name, image;
  std::string scene_status;  // "prod" once it is released, "test" while it is being made
  void JsonMap(const Value& data);
};

class MathLevelListInfoService : public ListService<MathLevelListInfo>,
                                 public Singleton<MathLevelListInfoService> {
 public:
  MathLevelListInfoService() : ListService("MainLevels") {}
  std::vector<MathLevelListInfo> GetListInfo(int categoryId);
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
