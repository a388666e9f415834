#pragma once
// The contents of a lesson's "Card/DBConfig.json".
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

// An author's input for a lesson.
struct MyAttribute {
  int id = 0;
  std::string armature_name, armature_path, texture_path;
  std::vector<InfoChild> infos{1};
  InfoBase CreateBase() const { return {id, armature_name, armature_path, texture_path, infos}; }
};
using ConfigBuilder = ConfigBuilderOf<Root, MyAttribute>;

}  // namespace sprout::ClickCard::Config
