#pragma once
// A skeleton without pictures, for tests that only need its animations.
#include "engine/skeleton/Armature.h"

namespace sprout {

// The skeleton's name is "s". Its animation "1" takes a second, "2" half a second.
inline void AddTestSkeleton() {
  constexpr auto Text = R"({"version": "5.5", "name": "s", "frameRate": 10, "armature": [{"name": "a",
  "bone": [{"name": "root"}], "animation": [{"name": "1", "duration": 10}, {"name": "2", "duration": 5}]}]})";
  SkeletonStore::Shared().Add("s", *SkeletonData::Parse(Text, "s"));
}

}  // namespace sprout
