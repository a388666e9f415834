#pragma once
// The rules of the literacy map: which levels a child may open, and which page of the map shows a level.

namespace sprout {

struct LevelRequest {
  int level = 0;
  bool isKnown = false;  // true if the child already knows the level's character, so that the course skips it
  bool isReleased = true;
  bool isTest = false;
  bool isLearned = false;
  int studying = 0;  // the number of the level that the child should learn next
  bool learnsInOrder = false;
  // How many new levels the parents allow each day: 1 stands for five, 2 for ten, any other number for no
  // limit.
  int limit = 0;
  int doneToday = 0;
};
enum class LevelAnswer { Open, Known, NotReleased, NotYet, EnoughForToday };
LevelAnswer MayOpen(const LevelRequest& request);

namespace MapPages {
// The map has 12 pages with 120 levels each. 20 levels of a page are tests, which the map doesn't show.
inline constexpr int Count = 12, Levels = 120, Shown = 100;
constexpr int OfLevel(int level) { return level < 1 || level > Count * Levels ? 0 : (level - 1) / Levels; }
constexpr int First(int page) { return page * Levels + 1; }
constexpr int Last(int page) { return page * Levels + Levels; }
constexpr int Stage(int page) { return page < 2 ? 1 : page < 6 ? 2 : 3; }
constexpr int FirstOfStage(int stage) { return stage == 1 ? 0 : stage == 2 ? 2 : 6; }
constexpr int LengthOfStage(int stage) { return stage == 1 ? 2 : stage == 2 ? 4 : 6; }
// Returns which characters the page teaches, as a text such as "1-100".
const char* GetPageLeveleNum(int page);
}  // namespace MapPages

}  // namespace sprout
