#pragma once
// The precompiled header of the tests: the application's one, and GoogleTest.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <thread>

#include "src/Precompiled.h"

// This function is never called. It only makes the compiler instantiate the most frequent assertions once.
namespace sprout::precompiled {

inline void UseAssertions(std::string text, Value value, std::vector<std::string> texts,
                          std::vector<int> numbers) {
  EXPECT_EQ(0, 0) << text << "" << 0 << 0.f;
  EXPECT_EQ(size_t(), 0u);
  EXPECT_EQ(0.f, 0.f);
  EXPECT_EQ(0.f, 0);
  EXPECT_EQ(text, text);
  EXPECT_EQ(text, "");
  EXPECT_EQ(value, value);
  EXPECT_EQ(texts, texts);
  EXPECT_EQ(numbers, numbers);
  EXPECT_NE(size_t(), size_t());
  EXPECT_FLOAT_EQ(0, 0);
  EXPECT_TRUE(text.empty());
}

}  // namespace sprout::precompiled
