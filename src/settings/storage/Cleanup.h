#pragma once
// One deletion of downloaded content: which files go, and which package records then read "not downloaded".
// The files go on a worker. A folder is renamed before it is emptied, so that it is either whole or gone,
// and a record is reset only when its folder is gone.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "resources/lists/ResInfo.h"

namespace sprout {

struct Cleanup {
  // A file or a folder, with its lines for the log. The path follows `failed`.
  struct Target {
    std::string path;
    std::string missing = "文件夹不存在", failed = "删除资源文件夹失败，Path=";
    bool isModule = false;  // only what is in it goes, and its folder "Config" stays
  };
  static Target Module(std::string folder, std::string missing = "模块路径不存在");

  // The records of one list.
  struct Records {
    std::vector<std::shared_ptr<PackageRecord>> reset;
    std::function<std::string(const PackageRecord&)> folderOf;
    Action save;
  };

  std::vector<Target> targets;
  std::vector<Records> lists;
  std::string doneLog = {};

  void Add(Cleanup other);
  // `then` hears how many files and folders could not be deleted.
  void Run(std::function<void(int failures)> then) const;
};

}  // namespace sprout
