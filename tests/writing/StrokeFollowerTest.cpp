/*
 * Checks the two rules that decide whether a stroke was written, using bare points without any
 * scene. StrokeFollower is fed the finger's way piece by piece and must reach the last node only
 * if the order was right. HasWritten judges a stroke from just two places, where the finger began
 * and where it is now, and from whether it was lifted.
 */
#include "writing/characters/StrokeFollower.h"

#include <gtest/gtest.h>

namespace sprout {
namespace {

// The loop below unpacks the fields by position, so their order must match its names.
struct Stroke {
  const char* name;
  std::vector<Vec2> nodes;
  std::vector<Vec2> finger;
  bool arrives;
};

// A child's finger is never exactly on the line: it jumps and strays. Only the direction and the order of the
// points matter.
TEST(StrokeFollower, AcceptsAShakyFingerButNotAWrongOrder) {
  std::vector<Vec2> level{{-1, 0}, {-0.5f, 0.05f}, {0, 0.1f}, {0.5f, 0.15f}, {1, 0.2f}};
  std::vector<Vec2> upright{{0, 1}, {0, 0.5f}, {0, 0}, {0, -0.5f}, {0, -1}};
  std::vector<Vec2> corner{{-1, 1}, {0, 1}, {1, 1.05f}, {0.95f, 0}, {0.9f, -1}};
  std::vector<Vec2> falling{{1, 1}, {0.6f, 0.6f}, {0.1f, 0.2f}, {-0.5f, -0.1f}, {-1, -0.3f}};
  for (auto& [name, nodes, finger, arrives] : std::vector<Stroke>{
           {"beside a level stroke", level, {{-1, -0.4f}, {0, 0.6f}, {1.1f, -0.2f}}, true},
           {"in one jump", upright, {{0.3f, 1}, {-0.2f, -1.2f}}, true},
           {"backwards", upright, {{0, 1}, {0, 1.8f}}, false},
           {"half of it", level, {{-1, 0}, {0.1f, 0}}, false},
           {"around a corner", corner, {{-1, 1}, {1.1f, 0.9f}, {1.2f, -1.1f}}, true},
           {"a corner cut off", corner, {{-1, 1}, {-0.9f, -1.1f}}, false},
           {"to the lower left", falling, {{1, 1}, {-1, -0.4f}}, true},
       }) {
    StrokeFollower follower(nodes);
    std::vector<Vec2> pen;
    // Each call gets the piece between two neighbouring points, so three points make two calls. A
    // new follower for each case keeps progress from carrying over.
    for (size_t i = 1; i < finger.size(); ++i) follower.Follow(finger[i - 1], finger[i], pen);
    EXPECT_EQ(follower.IsAtEnd(), arrives) << name;
  }
}

// Writing in the wrong direction must not be accepted, but a clumsy finger must be.
TEST(HasWritten, DistinguishesWritingFromTouchingTheStroke) {
  // The corner stroke is 4 long: a twitch of 0.6 along it is too little, while 2 + 0.5 = 2.5
  // around the corner is enough once lifted. The dot is only about 0.45 long, so a small dab will
  // do, but not before the finger is lifted.
  const std::vector<Vec2> upright{{0, 1}, {0, 0}, {0, -1}}, corner{{-1, 1}, {1, 1}, {1, -1}};
  const std::vector<Vec2> dot{{0, 0.2f}, {0.2f, -0.2f}};
  struct {
    const char* what;
    // Refers to the lists above instead of copying them.
    const std::vector<Vec2>& stroke;
    Vec2 began, finger;
    bool isLifted, isWritten;
  } cases[] = {
      {"half of it, beside it", upright, {0.3f, 1.2f}, {-0.3f, 0}, true, true},
      {"to its end", upright, {0, 0.5f}, {0.2f, -1.2f}, false, true},
      {"up to the start and beyond", upright, {0, 0.5f}, {0, 1.5f}, true, false},
      {"across the start", upright, {-0.6f, 0.9f}, {0.6f, 0.9f}, true, false},
      {"a twitch at a corner stroke", corner, {-1, 1}, {-0.4f, 1}, true, false},
      {"around the corner", corner, {-1, 1}, {1, 0.5f}, true, true},
      {"a dab", dot, {0.2f, 0}, {0.15f, 0.05f}, true, true},
      {"a dab that lasts", dot, {0.2f, 0}, {0.15f, 0.05f}, false, false},
      {"a dot from its end", dot, {0.2f, -0.2f}, {0, 0.2f}, true, false},
      {"a dot from near its start, backwards", dot, {0.02f, 0.15f}, {-0.15f, 0.5f}, true, false},
      {"a tap", dot, {0, 0.2f}, {0, 0.2f}, true, false},
  };
  for (auto& [what, stroke, began, finger, isLifted, isWritten] : cases)
    EXPECT_EQ(HasWritten(stroke, began, finger, isLifted), isWritten) << what;
}

}  // namespace
}  // namespace sprout
