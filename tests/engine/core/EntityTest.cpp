#include "engine/core/Entity.h"

#include <gtest/gtest.h>

namespace sprout {

TEST(Ref, ReadsEmptyOnceItsTargetIsGone) {
  auto first = std::make_unique<Entity>();
  Ref<Entity> reference = first.get();
  EXPECT_EQ(reference.get(), first.get());
  first.reset();
  auto second = std::make_unique<Entity>();  // takes the same place, yet is another one
  EXPECT_EQ(reference.get(), nullptr);
  EXPECT_THROW(reference->life(), EmptyReference);
}

}  // namespace sprout
