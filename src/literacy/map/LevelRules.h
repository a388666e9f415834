#pragma once
// Which level of the literacy map a child may open, and on which page levels lie.

namespace sprout {

struct LevelRequest {
  int level = 0;
  bool isKnown = false;  // its character is on the list of those that are passed over
  bool isReleased = true;
  bool isTest = false;
  bool isLearned = false;
  int studying = 0;  // the level that comes next
  bool learnsInOrder = false;
  int limit = 0;  // the setting: 1 five levels a day, 2 ten, others as many as the child likes
  int doneToday = 0;
};
enum class LevelAnswer { Open, Known, NotReleased, NotYet, EnoughForToday };
LevelAnswer MayOpen(const LevelRequest& request);

namespace MapPages {
inline constexpr int Count = 12, Levels = 120, Shown = 100;  // of which tests are not shown
constexpr int OfLevel(int level) { return level < 1 || level > Count * Levels ? 0 : (level - 1) / Levels; }
constexpr int First(int page) { return page * Levels + 1; }
constexpr int Last(int page) { return page * Levels + Levels; }
constexpr int Stage(int page) { return page < 2 ? 1 : page < 6 ? 2 : 3; }
constexpr int FirstOfStage(int stage) { return stage == 1 ? 0 : stage == 2 ? 2 : 6; }
constexpr int LengthOfStage(int stage) { return stage == 1 ? 2 : stage == 2 ? 4 : 6; }
const char* GetPageLeveleNum(int page);  // the characters that it teaches
}  // namespace MapPages

}  // namespace sprout
