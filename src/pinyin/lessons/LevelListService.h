#pragma once
// The list of the pinyin lessons, kept in "LevelList.txt".
#include <optional>
#include <vector>

#include "pinyin/lessons/LevelDalSpell.h"
#include "platform/Singleton.h"

namespace sprout {

class LevelListService : public Singleton<LevelListService> {
 public:
  LevelListService();

  const std::vector<LevelInfoPinYin>& GetList();  // a file that cannot be read changes nothing
  void SetList(std::vector<LevelInfoPinYin> next);
  void SaveConfig() const;                              // an empty list leaves the file as it is
  std::optional<LevelInfoPinYin> GetInfo(int levelId);  // lesson 1 is known without the list

 private:
  const std::string configPath;
  std::vector<LevelInfoPinYin> list;
};

}  // namespace sprout
