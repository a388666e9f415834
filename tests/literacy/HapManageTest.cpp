#include "literacy/lesson/HapManage.h"

#include <gtest/gtest.h>

#include "engine/core/World.h"

namespace sprout {

// A package that covers the screen there would cover the parents' pages, too.
TEST(HapManage, SurvivesItsLevelAlone) {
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
