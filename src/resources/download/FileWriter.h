#pragma once
// Appends to a file by a worker, in order, so that a slow disk holds up no frame.
#include <memory>
#include <mutex>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

class FileWriter : public std::enable_shared_from_this<FileWriter> {
 public:
  explicit FileWriter(std::string path) : path(std::move(path)) {}
  // Waits only when the disk is far behind. The error of an earlier piece comes with a later one.
  Result<void> Add(std::string_view piece);
  // Returns when everything has reached the file; nothing is written later.
  Result<void> Finish();

 private:
  const std::string path;
  std::mutex writing;  // held by whoever writes
  std::mutex lock;     // for what follows
  std::string waiting;
  bool isBusy = false;
  Result<void> state;
};

}  // namespace sprout
