#pragma once
// The structure of the file "Card/DBConfig.json", which describes the cards of an English lesson.
#include "english/lessons/LevelConfig.h"

namespace sprout::ClickCard::Config {

struct InfoChild {
  std::string clip;
};
struct InfoBase {
  int id = 0;
  // `armature_path` and `texture_path` are relative to the folder "Animations/ClickCard/"
  std::string armature_name, armature_path, texture_path;
  std::vector<InfoChild> level_info;  // one entry for each card of the lesson
};
struct Root {
  std::vector<InfoBase> scene_info;
};

// The data about one lesson that an author of lessons enters. The file "Card/DBConfig.json" is generated from
// it.
struct MyAttribute {
  int id = 0;
  std::string armature_name, armature_path, texture_path;
  std::vector<InfoChild> infos{1};
  InfoBase CreateBase() const { return {id, armature_name, armature_path, texture_path, infos}; }
};
using ConfigBuilder = ConfigBuilderOf<Root, MyAttribute>;

}  // namespace sprout::ClickCard::Config
