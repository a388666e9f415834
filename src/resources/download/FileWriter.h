#pragma once
// Writes a downloaded file piece by piece on a worker, so that a slow disk doesn't interrupt the game.
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "engine/core/Result.h"

namespace sprout {

class FileWriter : public std::enable_shared_from_this<FileWriter> {
 public:
  explicit FileWriter(std::string path) : path(std::move(path)) {}
  // Appends data to the file. The data is written later, so an error may only be returned by the next call.
  Result<void> Add(std::string piece);
  void Truncate();  // empties the file, so that it is written from the beginning
  // Ends the work on the file when its download is stopped. The data added so far is still written. After
  // that, the file isn't touched any more, because another download may use it.
  void Abandon();
  // True if the disk is too slow and much data is waiting; then call Finish before adding more.
  bool IsBehind() const;

  // Finish and MoveTo wait until all data is written, so only workers may call them.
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
  std::mutex writing;       // locked while a worker writes to the file
  mutable std::mutex lock;  // protects `waiting`, `isBusy`, `isAbandoned` and `state`
  Pieces waiting;
  bool isBusy = false, isAbandoned = false;
  Result<void> state;
};

}  // namespace sprout
