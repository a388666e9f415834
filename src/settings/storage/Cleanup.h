#pragma once
// Deletes downloaded content: a list of files and folders, and the package records that then have to say "not
// downloaded". Files are deleted on a worker thread. Each folder is renamed first, so that it is either
// complete or gone, and its record is reset only if it is gone.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "resources/lists/ResInfo.h"

namespace sprout {

struct Cleanup {
  // A file or folder to delete, with its log messages. The path is appended to `failed`.
  struct Target {
    std::string path;
    std::string missing = "文件夹不存在", failed = "删除资源文件夹失败，Path=";
    bool isModule = false;  // deletes only the folder's content, but keeps its subfolder "Config"
  };
  static Target Module(std::string folder, std::string missing = "模块路径不存在");

  // The records of one package list that have to be reset.
  struct Records {
    std::vector<std::shared_ptr<PackageRecord>> reset;
    std::function<std::string(const PackageRecord&)> folderOf;
    Action save;
  };

  std::vector<Target> targets;
  std::vector<Records> lists;
  std::string doneLog = {};

  void Add(Cleanup other);
  // Deletes everything. `then` gets the number of files and folders that could not be deleted.
  void Run(std::function<void(int failures)> then) const;
};

}  // namespace sprout
