#pragma once
// The rewards at a pinyin lesson's end, apart from those in the cup scene.

namespace sprout {

struct LessonReward {
  // Records the lesson and books its coins, both at once.
  static LessonReward Give(int levelId, int star);
  static void AdvanceGuides(int levelId);  // after a first completion: what the home points at next

  bool firstCompleteLevel = false;
  int gold = 0;
};

}  // namespace sprout
