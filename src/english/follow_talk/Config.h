#pragma once
// The structure of the file "Read/FileConfig.json", which describes the sentences of an English lesson for
// the speaking exercise.
#include "english/lessons/LevelConfig.h"

namespace sprout::FollowTalk::Config {

struct InfoChild {
  // One sentence: `page_texture` is the name of its picture in "Read/texture/", and `clip` the name of its
  // sound in "Read/mp3/".
  std::string page_texture, text, clip;
};
struct InfoBase {
  int id = 0;
  std::vector<InfoChild> level_info;  // one entry for each sentence of the lesson
};
struct Root {
  std::vector<InfoBase> scene_info;
};

// The data about one lesson that an author of lessons enters. The file "Read/FileConfig.json" is generated
// from it.
struct MyAttribute {
  int id = 0;
  std::vector<InfoChild> infos{1};
  InfoBase CreateBase() const { return {id, infos}; }
};
using ConfigBuilder = ConfigBuilderOf<Root, MyAttribute>;

}  // namespace sprout::FollowTalk::Config
