#pragma once
// The lists of levels in each category. They are kept in memory, and each category has a file.
#include <map>
#include <optional>

#include "platform/PathHelper.h"
#include "resources/lists/LevelCatalogue.h"

namespace sprout {

class LevelService : public Singleton<LevelService> {
 public:
  using Levels = std::vector<LevelInfo>;

  std::string GetFilePath(int categoryId) const;
  std::optional<Levels> GetList(int categoryId) const;  // reads the file if the levels aren't in memory
  void SetList(Levels list, int categoryId);
  void SaveConfig(int categoryId) const;
  std::optional<LevelInfo> GetInfo(int gameId, int categoryId) const;

 private:
  std::map<int, Levels> dicLevels;
  const std::string configDir = PathHelper::GetConfigPath(AppType::Chinese);
};

}  // namespace sprout
