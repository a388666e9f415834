#include "engine/draw/PointerFinger.h"

#include <gtest/gtest.h>

#include <vector>

namespace sprout {
namespace {

// With `Renew`, SDL reports a release and a press of the same finger at once.
enum Does { Press, Move, Release, Renew };
struct Step {
  uint32_t time;
  int finger;
  Does does;
  float x;
  bool isPointer;
};

TEST(PointerFinger, ARestingHandStopsNeitherTapsNorStrokes) {
  const struct {
    const char* what;
    std::vector<Step> steps;
  } cases[] = {
      {"a tap, also with a finger that has tapped before",
       {{0, 1, Press, 50, true},
        {90, 1, Release, 50, true},
        {200, 1, Press, 80, true},
        {900, 1, Release, 80, true}}},
      {"a finger taps twice while a palm rests and trembles, which is lifted later",
       {{0, 1, Press, 50, true},
        {400, 1, Move, 58, true},
        {600, 2, Press, 300, true},
        {650, 1, Move, 50, false},
        {700, 2, Release, 300, true},
        {800, 3, Press, 300, true},
        {900, 1, Release, 50, false},
        {950, 3, Release, 300, true}}},
      {"palms arrive during a slow stroke and a pause in it; after a longer pause, another finger takes over",
       {{0, 1, Press, 50, true},
        {600, 1, Move, 100, true},
        {1200, 2, Press, 300, false},
        {1300, 1, Move, 150, true},
        {3900, 3, Press, 310, false},
        {4400, 4, Press, 200, true},
        {4500, 1, Release, 150, false}}},
      {"two quick taps while the application was busy", {{0, 1, Press, 50, true}, {100, 1, Renew, 50, true}}},
      {"the desktop has taken a touch away, and the child taps somewhere else",
       {{0, 1, Press, 50, true},
        {900, 1, Renew, 50, false},
        {900, 1, Press, 300, true},
        {999, 1, Release, 300, true}}},
  };
  for (auto& [what, steps] : cases) {
    PointerFinger fingers;
    for (auto& [time, finger, does, x, isPointer] : steps) {
      const bool answer = does == Press  ? fingers.Press(finger, {x, 0}, time)
                          : does == Move ? fingers.Move(finger, {x, 0}, time)
                                         : fingers.Release(finger, time, does == Renew);
      EXPECT_EQ(answer, isPointer) << what << ", after " << time << " ms";
    }
  }
}

TEST(PointerFinger, AMicrophoneCanBeHeldWhileTheOtherHandTouchesTheScreen) {
  PointerFinger fingers;
  fingers.Press(1, {50, 0}, 0);
  fingers.Keep(15000);
  EXPECT_FALSE(fingers.Press(2, {300, 0}, 5000));
  fingers.Move(1, {100, 0}, 6000);
  EXPECT_FALSE(fingers.Press(2, {300, 0}, 12000)) << "the finger has slipped";
  EXPECT_TRUE(fingers.Release(1, 13000, false));
  fingers.Press(1, {50, 0}, 14000);
  EXPECT_TRUE(fingers.Press(2, {300, 0}, 15000)) << "the next press may be a palm again";
}

}  // namespace
}  // namespace sprout
