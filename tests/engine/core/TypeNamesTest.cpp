/*
 * Checks that registering a type or an alias under a name already in use ends the program.
 */
#include <gtest/gtest.h>

#include "engine/core/Type.h"

namespace sprout {

TEST(TypeNamesDeathTest, TwoTypesWithOneNameStopTheProgram) {
  struct Twin {};
  EXPECT_DEATH(Type::Register("Button", typeid(Twin)), "Button");
  EXPECT_DEATH(Type::AddAlias("Button", *Type::Find("Image")), "Button");
}

}  // namespace sprout
