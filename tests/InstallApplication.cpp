// Every test runs with the whole application installed.
#include <gtest/gtest.h>

#include "Application.h"

namespace sprout {

struct Installed : testing::Environment {
  void SetUp() override { Application::Install(); }
};
[[maybe_unused]] static auto* const installed = testing::AddGlobalTestEnvironment(new Installed);

}  // namespace sprout
