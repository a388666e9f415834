#pragma once
// What a lesson's "Read/FileConfig.json" holds.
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
class ConfigBuilder : public ConfigBuilderOf<Root> {};

}  // namespace sprout::FollowTalk::Config
