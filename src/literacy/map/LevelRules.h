#pragma once
// The rules of the literacy map: which level a child may open, and which page shows it.

namespace sprout {

struct LevelRequest {
  int level = 0;
  bool isKnown = false;  // the child knows the character already, so the course skips it
  bool isReleased = true;
  bool isTest = false;
  bool isLearned = false;
  int studying = 0;  // the level that the child should learn next
  bool learnsInOrder = false;
  // the parents' setting: 1 allows five levels a day, 2 allows ten, any other number allows all
  int limit = 0;
  int doneToday = 0;
};
enum class LevelAnswer { Open, Known, NotReleased, NotYet, EnoughForToday };
LevelAnswer MayOpen(const LevelRequest& request);

namespace MapPages {
// each page has 120 levels; 20 of them are tests, which the map doesn't show
inline constexpr int Count = 12, Levels = 120, Shown = 100;
constexpr int OfLevel(int level) { return level < 1 || level > Count * Levels ? 0 : (level - 1) / Levels; }
constexpr int First(int page) { return page * Levels + 1; }
constexpr int Last(int page) { return page * Levels + Levels; }
constexpr int Stage(int page) { return page < 2 ? 1 : page < 6 ? 2 : 3; }
constexpr int FirstOfStage(int stage) { return stage == 1 ? 0 : stage == 2 ? 2 : 6; }
constexpr int LengthOfStage(int stage) { return stage == 1 ? 2 : stage == 2 ? 4 : 6; }
const char* GetPageLeveleNum(int page);  // the range of characters that the page teaches, as a text
}  // namespace MapPages

}  // namespace sprout
