// Every test runs with the whole application installed, and with an empty data folder, so that none can touch
// the progress of the child who uses this computer.
#include <gtest/gtest.h>

#include "Application.h"
#include "tests/TestFolder.h"

namespace sprout {

struct Installed : testing::Environment {
  void SetUp() override {
    Application::Install();
    const std::string builtIn = Folders::BuiltIn();
    folder.emplace();
    Folders::Set(builtIn, *folder / "data");
  }
  void TearDown() override { folder.reset(); }
  std::optional<TestFolder> folder;
};
[[maybe_unused]] static auto* const installed = testing::AddGlobalTestEnvironment(new Installed);

}  // namespace sprout
