#pragma once
// A skeleton without pictures, for tests that only need its animations.
#include "engine/skeleton/Armature.h"

namespace sprout {

// Known as "s"; its animation "1" lasts a second, "2" half of one.
inline void AddTestSkeleton() {
  constexpr auto Text = R"({"version": "5.5", "name": "s", "frameRate": 10, "armature": [{"name": "a",
  "bone": [{"name": "root"}], "animation": [{"name": "1", "duration": 10}, {"name": "2", "duration": 5}]}]})";
  SkeletonStore::Shared().Add("s", *SkeletonData::Parse(Text, "s"));
}

}  // namespace sprout
