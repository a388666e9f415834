#include "engine/core/Entity.h"

#include <gtest/gtest.h>

namespace sprout {

TEST(Ref, IsEmptyAfterItsTargetIsDestroyed) {
  auto first = std::make_unique<Entity>();
  Ref<Entity> reference = first.get();
  EXPECT_EQ(reference.get(), first.get());
  first.reset();
  auto second = std::make_unique<Entity>();  // a different object at the same memory address
  EXPECT_EQ(reference.get(), nullptr);
  EXPECT_THROW(reference->life(), EmptyReference);
}

}  // namespace sprout
