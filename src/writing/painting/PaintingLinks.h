#pragma once
// The sub-app around a word card, as the card needs it.
#include <functional>

namespace sprout {

// Filled by the English sub-app. While it is empty, a card has the number 0 and stays at its end.
struct PaintingLinks {
  std::function<int()> LevelId;    // of the card that is being painted
  std::function<void()> Complete;  // back to the list of cards

  static PaintingLinks& Get() {
    static PaintingLinks links;
    return links;
  }
  static int CardId() { return Get().LevelId ? Get().LevelId() : 0; }
};

}  // namespace sprout
