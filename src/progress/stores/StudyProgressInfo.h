#pragma once
// A learner's results in one level of literacy or mathematics.
#include <string>

#include "engine/core/Value.h"

namespace sprout {

struct StudyProgressInfo {
  int UserId = 0;
  int LevelId = 0;
  int Game = 0;  // 1 once the level is completed
  int Exam = 0;  // result of the level's test
  int Star = 0;
};

enum class StudyType { Game, Book, Exam };  // the kind of activity that a result belongs to

// How many parts of one scene of a mathematics level are completed.
struct SceneProgressInfo {
  int user_id = 0, scene_id = 0;
  std::string name;
  int total_num = 0, finish_num = 0;
};

}  // namespace sprout
