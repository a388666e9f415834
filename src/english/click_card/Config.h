#pragma once
// The contents of a lesson's file "Card/DBConfig.json", for the card course.
#include "english/lessons/LevelConfig.h"

namespace sprout::ClickCard::Config {

struct InfoChild {
  std::string clip;
};
struct InfoBase {
  int id = 0;
  // both paths are relative to "Animations/ClickCard/"
  std::string armature_name, armature_path, texture_path;
  std::vector<InfoChild> level_info;  // the lesson's cards
};
struct Root {
  std::vector<InfoBase> scene_info;
};

// The values that an author enters for a lesson, from which the file is generated.
struct MyAttribute {
  int id = 0;
  std::string armature_name, armature_path, texture_path;
  std::vector<InfoChild> infos{1};
  InfoBase CreateBase() const { return {id, armature_name, armature_path, texture_path, infos}; }
};
using ConfigBuilder = ConfigBuilderOf<Root, MyAttribute>;

}  // namespace sprout::ClickCard::Config
