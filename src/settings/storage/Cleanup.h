#pragma once
// Deletes downloaded content on a worker thread, and marks its packages as "not downloaded". Each folder is
// renamed before its files are deleted, so that no half-deleted folder can be mistaken for a complete one. A
// package keeps its mark "downloaded" if its folder could not be deleted.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "resources/lists/ResInfo.h"

namespace sprout {

struct Cleanup {
  // A file or folder to delete. `missing` is logged if it doesn't exist, and `failed`, followed by the path,
  // if it can't be deleted.
  struct Target {
    std::string path;
    std::string missing = "文件夹不存在", failed = "删除资源文件夹失败，Path=";
    // Whether only the content of the folder is deleted, except for its subfolder "Config".
    bool isModule = false;
  };
  static Target Module(std::string folder, std::string missing = "模块路径不存在");

  // The packages of one list that have to be marked as "not downloaded".
  struct Records {
    std::vector<std::shared_ptr<PackageRecord>> reset;
    std::function<std::string(const PackageRecord&)> folderOf;
    Action save;
  };

  std::vector<Target> targets;
  std::vector<Records> lists;
  std::string doneLog = {};

  void Add(Cleanup other);
  // Deletes all targets. `then` gets the number of files and folders that could not be deleted.
  void Run(std::function<void(int failures)> then) const;
};

}  // namespace sprout
