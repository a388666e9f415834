#pragma once
// The lists of levels and of level categories. Home screens, maps and statistics use them.
#include "platform/LessonState.h"
#include "resources/lists/ListRequest.h"
#include "resources/lists/ListService.h"

namespace sprout {

struct LevelCatalogueInfo : ListItemInfo {
  int categoryId = 0;
  std::string name, image;
  std::string scene_status;  // the state of the level: "prod" if it is released, "test" if it is unfinished
};

template <class Level>
class LevelCatalogue : public ListService<Level> {
 public:
  using ListService<Level>::ListService;
  std::vector<Level> GetListInfo(int categoryId) {
    std::vector<Level> found;
    for (const Level& level : this->GetList())
      if (level.categoryId == categoryId) found.push_back(level);
    return found;
  }
};

struct LevelListInfo : LevelCatalogueInfo {
  std::string wordId;
  sprout::LevelType LevelType = sprout::LevelType::Study;
  void JsonMap(const Value& data);
};
class LevelListInfoService : public LevelCatalogue<LevelListInfo>, public Singleton<LevelListInfoService> {
 public:
  LevelListInfoService() : LevelCatalogue(AppType::Chinese, "NewLevelList") {}
  static constexpr int GetLevelCount() { return LiteracyLevels; }
};

struct LevelCategoryInfo : ListItemInfo {
  int categoryId = 0;
  std::string name, audio;
};
class LevelCategoryService : public ListService<LevelCategoryInfo>, public Singleton<LevelCategoryService> {
 public:
  LevelCategoryService() : ListService(AppType::Chinese, "MainLevelCategory") {}
};

struct LevelInfo {
  int LevelId = 0, CategoryId = 0;
  std::string LevelName;
};

}  // namespace sprout
