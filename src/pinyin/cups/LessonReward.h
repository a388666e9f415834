#pragma once
// The rewards at a pinyin lesson's end, apart from those in the cup scene.

namespace sprout {

struct LessonReward {
  // Records the lesson and books its coins, both at once. After a first completion the home has something new
  // to point at, also when the child leaves the cup early.
  static LessonReward Give(int levelId, int star);

  bool firstCompleteLevel = false;
  int gold = 0;
};

}  // namespace sprout
