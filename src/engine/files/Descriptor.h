#pragma once
// For the files of this folder only: a file descriptor, and what the disk's errors mean to people.
#include <unistd.h>

#include <cerrno>
#include <string>
#include <string_view>
#include <utility>

#include "engine/core/Result.h"

namespace sprout {

// Names of files and folders that are still being written; no list shows them.
inline constexpr std::string_view UnfinishedMark = ".new-";

class Descriptor {
 public:
  explicit Descriptor(int number) : number(number) {}
  ~Descriptor() {
    if (number >= 0) close(number);
  }
  Descriptor(const Descriptor&) = delete;
  Descriptor& operator=(const Descriptor&) = delete;
  explicit operator bool() const { return number >= 0; }
  int get() const { return number; }
  bool Close() { return close(std::exchange(number, -1)) == 0; }

 private:
  int number;
};

bool WriteAll(int file, std::string_view bytes);
Error CannotWrite(const std::string& path, int code = errno);

}  // namespace sprout
