#pragma once
// The contents of a lesson's file "Read/FileConfig.json", for the follow-talk game.
#include "english/lessons/LevelConfig.h"

namespace sprout::FollowTalk::Config {

struct InfoChild {
  // names of files in "Read/texture/" and "Read/mp3/", and the sentence
  std::string page_texture, text, clip;
};
struct InfoBase {
  int id = 0;
  std::vector<InfoChild> level_info;  // the lesson's sentences
};
struct Root {
  std::vector<InfoBase> scene_info;
};

// The values that an author enters for a lesson, from which the file is generated.
struct MyAttribute {
  int id = 0;
  std::vector<InfoChild> infos{1};
  InfoBase CreateBase() const { return {id, infos}; }
};
using ConfigBuilder = ConfigBuilderOf<Root, MyAttribute>;

}  // namespace sprout::FollowTalk::Config
