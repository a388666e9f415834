#pragma once
// The list of the pinyin lessons, stored in "LevelList.txt".
#include <optional>

#include "pinyin/lessons/LevelDalSpell.h"
#include "resources/lists/ListService.h"

namespace sprout {

class LevelListService : public ListService<LevelInfoPinYin>, public Singleton<LevelListService> {
 public:
  LevelListService()
      : ListService(AppType::Spell, "Level", PathHelperSpell::GetConfigPath() + "LevelList.txt") {}
  // Returns the data of a lesson; those of lesson 1 are known even if the list was never loaded.
  std::optional<LevelInfoPinYin> GetInfo(int levelId);
  void UpdateList(std::vector<LevelInfoPinYin> server) {
    if (!server.empty()) SetList(std::move(server));
  }
};

template <>
inline constexpr ListSource SourceOf<LevelListService>{&CacheTimeInfoPinYin::SceneTime,
                                                       LevelDalSpell::GetList};

}  // namespace sprout
