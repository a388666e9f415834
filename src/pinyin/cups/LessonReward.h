#pragma once
// The rewards at the end of a pinyin lesson, except those that the trophy scene itself gives.

namespace sprout {

struct LessonReward {
  // Saves the lesson's progress and books its coins at once, so that nothing is lost if the child leaves the
  // trophy scene early. If the lesson was completed for the first time, the pinyin home screen will show its
  // next tutorial.
  static LessonReward Give(int levelId, int star);

  bool firstCompleteLevel = false;
  int gold = 0;
};

}  // namespace sprout
