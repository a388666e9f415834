#pragma once
// The lists of levels in each category of the course. The lists are kept in memory, and also in one file for
// each category.
#include <map>
#include <optional>

#include "platform/PathHelper.h"
#include "resources/lists/LevelCatalogue.h"

namespace sprout {

class LevelService : public Singleton<LevelService> {
 public:
  using Levels = std::vector<LevelInfo>;

  std::string GetFilePath(int categoryId) const;
  // Returns the levels of a category; reads them from the file if they aren't in memory yet.
  std::optional<Levels> GetList(int categoryId) const;
  void SetList(Levels list, int categoryId);
  void SaveConfig(int categoryId) const;
  std::optional<LevelInfo> GetInfo(int gameId, int categoryId) const;

 private:
  std::map<int, Levels> dicLevels;
  const std::string configDir = PathHelper::GetConfigPath(AppType::Chinese);
};

}  // namespace sprout
