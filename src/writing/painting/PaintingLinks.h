#pragma once
// What the painting scene of a word card needs from the sub-app that opened it.
#include <functional>

namespace sprout {

// Set by the English sub-app. Without these functions, CardId returns 0, and the painting scene stays open at
// its end.
struct PaintingLinks {
  std::function<int()> LevelId;    // number of the word card whose picture is being painted
  std::function<void()> Complete;  // returns to the list of word cards

  static PaintingLinks& Get() {
    static PaintingLinks links;
    return links;
  }
  static int CardId() { return Get().LevelId ? Get().LevelId() : 0; }
};

}  // namespace sprout
