#pragma once
// Writes a file by a worker, in order, so that a slow disk holds up no frame.
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "engine/core/Result.h"

namespace sprout {

class FileWriter : public std::enable_shared_from_this<FileWriter> {
 public:
  explicit FileWriter(std::string path) : path(std::move(path)) {}
  // At the end of the file. The error of an earlier piece comes with a later one.
  Result<void> Add(std::string piece);
  void BeginAnew();  // without what the file holds
  void Abandon();    // writes what it has, but leaves the file where it is: it may be somebody else's soon
  bool IsBehind() const;  // much is waiting: add nothing more before Finish has returned

  // For workers. Return when everything has reached the file.
  Result<void> Finish();
  Result<void> MoveTo(const std::string& target);

 private:
  struct Pieces {
    bool beginAnew = false;
    std::vector<std::string> list;
    size_t size = 0;
  };
  Result<void> WriteAll();
  Result<void> Write(const Pieces& pieces) const;

  const std::string path;
  std::mutex writing;       // held by whoever writes
  mutable std::mutex lock;  // for what follows
  Pieces waiting;
  bool isBusy = false, isAbandoned = false;
  Result<void> state;
};

}  // namespace sprout
