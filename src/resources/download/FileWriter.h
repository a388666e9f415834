#pragma once
// Writes a file on a worker, piece by piece, so that a slow disk doesn't block a frame.
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "engine/core/Result.h"

namespace sprout {

class FileWriter : public std::enable_shared_from_this<FileWriter> {
 public:
  explicit FileWriter(std::string path) : path(std::move(path)) {}
  // Appends to the file. An error may be returned only by a later call.
  Result<void> Add(std::string piece);
  void BeginAnew();  // empties the file
  // Writes the remaining data, but doesn't touch the file afterwards, because another download may use it.
  void Abandon();
  bool IsBehind() const;  // true if much data is waiting; then call Finish before adding more

  // Functions for workers. They return when everything is written.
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
  mutable std::mutex lock;  // protects the fields below it
  Pieces waiting;
  bool isBusy = false, isAbandoned = false;
  Result<void> state;
};

}  // namespace sprout
