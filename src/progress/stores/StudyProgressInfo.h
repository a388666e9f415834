#pragma once
// A learner's results in one level of the literacy or mathematics sub-app.
#include <string>

#include "engine/core/Value.h"

namespace sprout {

struct StudyProgressInfo {
  int UserId = 0;
  int LevelId = 0;
  int Game = 0;  // 1 if the level is completed
  int Exam = 0;  // the learner's result in the test at the end of the level
  int Star = 0;
};

enum class StudyType { Game, Book, Exam };  // the kind of activity in a level for which a result is stored

// How many parts of one scene in a mathematics level the learner has completed.
struct SceneProgressInfo {
  int user_id = 0, scene_id = 0;
  std::string name;
  int total_num = 0, finish_num = 0;
};

}  // namespace sprout
