#pragma once
// An empty folder for one test, with a built-in and a data folder inside it.
#include <gtest/gtest.h>
#include <stdlib.h>

#include <filesystem>
#include <fstream>
#include <string>

#include "engine/files/Files.h"

namespace sprout {

class TestFolder {
 public:
  TestFolder() {
    std::string name = "/dev/shm/sprout-test-XXXXXX";  // in memory: a disk takes its time for each saved file
    if (!mkdtemp(name.data())) {
      name = std::filesystem::temp_directory_path() / "sprout-test-XXXXXX";
      EXPECT_TRUE(mkdtemp(name.data()));
    }
    path = name;
    std::filesystem::create_directories(path + "/builtin");
    std::filesystem::create_directories(path + "/data");
    Folders::Set(path + "/builtin", path + "/data");
  }
  ~TestFolder() {
    Folders::Set(oldBuiltIn, oldData);
    std::filesystem::remove_all(path);
  }
  std::string operator/(std::string_view name) const { return path + "/" + std::string(name); }
  // Puts a file there past all rules.
  void Put(std::string_view name, std::string_view bytes) const {
    std::filesystem::create_directories(std::filesystem::path(*this / name).parent_path());
    std::ofstream(*this / name, std::ios::binary) << bytes;
  }
  std::string Get(std::string_view name) const { return ReadFile(*this / name).ValueOr("(none)"); }

 private:
  std::string path, oldBuiltIn = Folders::BuiltIn(), oldData = Folders::Data();
};

}  // namespace sprout
