#pragma once
// Keeps lists of levels in memory and in files. There is one list for each category; a category is a numbered
// group of levels.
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
