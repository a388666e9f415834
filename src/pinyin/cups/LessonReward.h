#pragma once
// The rewards at the end of a pinyin lesson, apart from those that the cup scene gives.

namespace sprout {

struct LessonReward {
  // Saves the lesson's progress and books its coins at once. After a first completion it also schedules the
  // home's next guide. All of this holds even if the child leaves the cup scene early.
  static LessonReward Give(int levelId, int star);

  bool firstCompleteLevel = false;
  int gold = 0;
};

}  // namespace sprout
