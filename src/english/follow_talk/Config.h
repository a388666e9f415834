#pragma once
// The contents of a lesson's "Read/FileConfig.json".
#include "english/lessons/LevelConfig.h"

namespace sprout::FollowTalk::Config {

struct InfoChild {
  std::string page_texture, text, clip;  // the files lie in "Read/texture/" and "Read/mp3/"
};
struct InfoBase {
  int id = 0;
  std::vector<InfoChild> level_info;  // the sentences
};
struct Root {
  std::vector<InfoBase> scene_info;
};

// An author's input for a lesson.
struct MyAttribute {
  int id = 0;
  std::vector<InfoChild> infos{1};
  InfoBase CreateBase() const { return {id, infos}; }
};
using ConfigBuilder = ConfigBuilderOf<Root, MyAttribute>;

}  // namespace sprout::FollowTalk::Config
