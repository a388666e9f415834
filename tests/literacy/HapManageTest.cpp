#include "literacy/lesson/HapManage.h"

#include <gtest/gtest.h>

#include "engine/core/World.h"

namespace sprout {

// The component `HapManage` survives the end of its level. Everything else on its object is destroyed,
// because a downloaded lesson could otherwise cover the parents' pages.
TEST(HapManage, StaysWithoutItsChildrenWhenTheLevelCloses) {
  Object* words = Object::Create("words");
  Object::Create("cover", words);
  {
    Building untilItIsWhole;
    words->Add<Component>();
    words->Add<HapManage>();
    words->Add<Component>();
  }
  World::Remove(World::Active());
  EXPECT_TRUE(HapManage::Instance());
  EXPECT_EQ(words->ChildCount(), 0);
  EXPECT_EQ(words->Components().size(), 1);
  World::Clear();
}

}  // namespace sprout
