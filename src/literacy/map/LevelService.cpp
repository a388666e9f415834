#include "literacy/map/LevelService.h"

#include "resources/FileUtil.h"

namespace sprout {

std::string LevelService::GetFilePath(int categoryId) const {
  return fmt::format("{}LevelList_{}.txt", configDir, categoryId);
}

std::optional<LevelService::Levels> LevelService::GetList(int categoryId) const {
  const auto kept = dicLevels.find(categoryId);
  if (kept != dicLevels.end() && !kept->second.empty()) return kept->second;
  if (auto read = JsonHelper::getListForJson<LevelInfo>(FileUtil::LoadFile(GetFilePath(categoryId))))
    return *read;
  return kept == dicLevels.end() ? std::nullopt : std::optional(kept->second);
}

void LevelService::SetList(Levels list, int categoryId) {
  dicLevels[categoryId] = std::move(list);
  SaveConfig(categoryId);
}

void LevelService::SaveConfig(int categoryId) const {
  if (auto list = GetList(categoryId))
    FileUtil::WriteToFile(JsonHelper::toJson(*list), GetFilePath(categoryId), true);
}

std::optional<LevelInfo> LevelService::GetInfo(int gameId, int categoryId) const {
  for (const LevelInfo& level : GetList(categoryId).value_or(Levels()))
    if (level.LevelId == gameId) return level;
  return {};
}

}  // namespace sprout
