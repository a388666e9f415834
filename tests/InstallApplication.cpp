// Every test runs with the whole application installed, and with an empty data folder, so that none can touch
// the progress of the child who uses this computer.
#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "Application.h"
#include "engine/files/Files.h"

namespace sprout {

struct Installed : testing::Environment {
  void SetUp() override {
    Application::Install();
    Folders::Set(Folders::BuiltIn(), data);
  }
  void TearDown() override { std::filesystem::remove_all(data); }
  // This folder is created only if a test writes to it.
  const std::string data = std::filesystem::temp_directory_path() / fmt::format("sprout-test-{}", getpid());
};
[[maybe_unused]] static auto* const installed = testing::AddGlobalTestEnvironment(new Installed);

}  // namespace sprout
