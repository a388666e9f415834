#pragma once
// What a lesson's "Card/DBConfig.json" holds.
#include "english/lessons/LevelConfig.h"

namespace sprout::ClickCard::Config {

struct InfoChild {
  std::string clip;
};
struct InfoBase {
  int id = 0;
  std::string armature_name, armature_path, texture_path;  // the paths are below "Animations/ClickCard/"
  std::vector<InfoChild> level_info;                       // the cards
};
struct Root {
  std::vector<InfoBase> scene_info;
};
class ConfigBuilder : public ConfigBuilderOf<Root> {};

}  // namespace sprout::ClickCard::Config
