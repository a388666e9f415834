#pragma once
// A temporary folder for one test. It contains an empty folder for the application's own files, "builtin",
// and one for the learner's data, "data".
#include <gtest/gtest.h>
#include <stdlib.h>
#include <zip.h>

#include <filesystem>
#include <fstream>
#include <string>

#include "engine/files/Files.h"

namespace sprout {

class TestFolder {
 public:
  TestFolder() {
    // The folder is in memory, because a disk takes time for each saved file. But containers often have only
    // 64 MB there, and the server refuses uploads if less than 1 GB is free.
    std::error_code error;
    const bool hasRoom = std::filesystem::space("/dev/shm", error).available > uintmax_t(2) << 30;
    std::string name = "/dev/shm/sprout-test-XXXXXX";
    if (!hasRoom || !mkdtemp(name.data())) {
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
  // Writes a file directly, without the application's checks.
  void Put(std::string_view name, std::string_view bytes) const {
    std::filesystem::create_directories(std::filesystem::path(*this / name).parent_path());
    std::ofstream(*this / name, std::ios::binary) << bytes;
  }
  std::string Get(std::string_view name) const { return ReadFile(*this / name).ValueOr("(none)"); }

 private:
  std::string path, oldBuiltIn = Folders::BuiltIn(), oldData = Folders::Data();
};

// Packs all files of a folder into a zip archive.
inline bool Pack(const std::string& folder, const std::string& archive, const std::string& password = "") {
  namespace fs = std::filesystem;
  fs::create_directories(fs::path(archive).parent_path());
  zip_t* zip = zip_open(archive.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
  for (auto& file : fs::recursive_directory_iterator(folder)) {
    if (!file.is_regular_file()) continue;
    const auto place = zip_file_add(zip, fs::relative(file, folder).c_str(),
                                    zip_source_file(zip, file.path().c_str(), 0, 0), ZIP_FL_ENC_UTF_8);
    if (!password.empty()) zip_file_set_encryption(zip, place, ZIP_EM_AES_256, password.c_str());
  }
  return zip_close(zip) == 0;
}

}  // namespace sprout
