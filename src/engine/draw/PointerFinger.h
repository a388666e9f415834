#pragma once
#include <algorithm>
#include <cstdint>
#include <optional>

#include "engine/core/Geometry.h"

namespace sprout {

// Chooses the finger that acts as the pointer. Small children rest a palm on the screen or hold a tablet with
// a thumb on the glass, and tap with another finger. So a finger that stays where it came down soon gives way
// to the next one. A finger that draws or drags may pause for longer, because children stop to think in the
// middle of a stroke, and their palm must not end it. A finger that holds a button can't be told from a palm,
// so a button that must be held down, such as a microphone, calls `Keep`.
//
// `Press`, `Move` and `Release` return true if the finger acts as the pointer. Places are in points of the
// window, times in milliseconds.
class PointerFinger {
 public:
  bool Press(int64_t finger, Vec2 at, uint32_t time) {
    if (held && held->finger != finger && time - held->since < held->mayRest) return false;
    held = Held{finger, at, time};
    return true;
  }
  bool Move(int64_t finger, Vec2 to, uint32_t time) {
    constexpr float Slip = 40;  // about a centimetre, by which a palm slips while it settles
    constexpr uint32_t LongestPause = 3000;
    if (!held || held->finger != finger) return false;
    if (Distance(held->place, to) > Slip)
      held = Held{finger, to, time, std::max(held->mayRest, LongestPause)};
    return true;
  }
  // Lets the finger that acts as the pointer now rest for a longer time before it gives way.
  void Keep(uint32_t time) {
    if (held) held->mayRest = time;
  }
  // When the desktop takes a touch away for a gesture of its own, SDL reports its release only at the moment
  // in which the same finger comes down again. Such a release doesn't count, so that it isn't taken for a
  // tap.
  bool Release(int64_t finger, uint32_t time, bool comesDownAgain) {
    if (!held || held->finger != finger || (comesDownAgain && time - held->since > LongestRest)) return false;
    held.reset();
    return true;
  }

 private:
  static constexpr uint32_t LongestRest = 500;
  struct Held {
    int64_t finger;
    Vec2 place;      // where the finger rests, apart from small movements
    uint32_t since;  // when it reached that place
    uint32_t mayRest = LongestRest;
  };
  std::optional<Held> held;
};

inline PointerFinger pointerFinger;  // chooses the finger for the application's window

}  // namespace sprout
